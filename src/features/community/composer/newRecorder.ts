import { Platform } from 'react-native';

/** What records one clip. The network is slow, and a voice needs no more than this. */
export async function newRecorder() {
  const { AudioModule, RecordingPresets } = await import('expo-audio');
  const { android, ios, ...quality } = RecordingPresets.HIGH_QUALITY;
  return new AudioModule.AudioRecorder({
    ...quality,
    numberOfChannels: 1,
    bitRate: 64_000,
    ...Platform.select<object>({ android, ios }),
  });
}
