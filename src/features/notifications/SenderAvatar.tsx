import { StyleSheet, View } from 'react-native';

import { isBlank } from '@/core/text';
import { Picture } from '@/core/ui/pictures/Picture';
import { UserAvatar } from '@/core/ui/pictures/UserAvatar';

type Props = { picture: string | undefined; icon: string | undefined; size: number };

/** The picture of the person whom a notification is about, with a small sign for what they did. */
export function SenderAvatar({ picture, icon, size }: Props) {
  const badge = Math.round(size * 0.45);
  return (
    <View style={{ width: size, height: size }}>
      <UserAvatar address={picture} size={size} />
      {!isBlank(icon) && (
        <Picture address={icon} style={[styles.badge, { width: badge, height: badge, borderRadius: badge }]} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ badge: { position: 'absolute', right: -2, bottom: -2 } });
