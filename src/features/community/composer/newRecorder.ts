import { Platform } from 'react-native';

/** A recorder for one clip. One channel at a low bit rate is enough for a voice, and small to upload. */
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
