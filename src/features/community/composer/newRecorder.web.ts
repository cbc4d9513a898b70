import type { AudioRecorder } from 'expo-audio';

/** A browser chooses the format of its recordings. */
export async function newRecorder(): Promise<AudioRecorder> {
  const { AudioModule } = await import('expo-audio');
  const { AudioRecorderWeb } = AudioModule as unknown as { AudioRecorderWeb: new (options: object) => AudioRecorder };
  return new AudioRecorderWeb({});
}
