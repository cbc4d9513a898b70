import { Picture } from './Picture';

const stock: number = require('../../../../assets/images/user.png');

export const UserAvatar = ({ address, size }: { address: string | undefined; size: number }) => (
  <Picture address={address} missing={stock} broken={stock} style={{ width: size, height: size, borderRadius: size }} />
);
