import type { AudioRecorder } from 'expo-audio';

/** A browser records as it likes. */
export async function newRecorder(): Promise<AudioRecorder> {
  const { AudioModule } = await import('expo-audio');
  const { AudioRecorderWeb } = AudioModule as unknown as { AudioRecorderWeb: new (options: object) => AudioRecorder };
  return new AudioRecorderWeb({});
}
