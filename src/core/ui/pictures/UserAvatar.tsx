import { Image } from 'expo-image';

import { isBlank } from '../../text';

const stock: number = require('../../../../assets/images/user.png');

/** The round picture of a person, with a stock picture where there is none. */
export const UserAvatar = ({ address, size }: { address: string | undefined; size: number }) => (
  <Image
    source={isBlank(address) ? stock : { uri: address }}
    placeholder={stock}
    contentFit="cover"
    placeholderContentFit="cover"
    style={{ width: size, height: size, borderRadius: size }}
    accessible={false}
  />
);
