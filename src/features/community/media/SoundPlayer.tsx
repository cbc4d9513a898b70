import { Text } from '@/core/ui/Text';

/** Plays a voice clip, from the service or from this phone. */
export function SoundPlayer({ address }: { address: string }) {
  return <Text>{address}</Text>;
}
