import type { ImageStyle, StyleProp } from 'react-native';

import { Picture } from '@/core/ui/pictures/Picture';

const stock: number = require('../../../assets/icon/store_err.png');

/** A picture of a store, or the sign of one where there is none. */
export const StorePicture = ({ address, style }: { address: string; style: StyleProp<ImageStyle> }) => (
  <Picture address={address} missing={stock} broken={stock} style={style} />
);
