import type { ImageStyle, StyleProp } from 'react-native';

import { Picture } from '@/core/ui/pictures/Picture';

const stock: number = require('../../../assets/icon/store_err.png');

/** The picture of a store, or a stock picture if it has none. */
export const StorePicture = ({ address, style }: { address: string; style: StyleProp<ImageStyle> }) => (
  <Picture address={address} missing={stock} broken={stock} style={style} />
);
