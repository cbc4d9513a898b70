import { replacePage } from '@/core/navigation/navigation';
import { isBlank } from '@/core/text';
import { LoginServiceButtons } from '@/core/ui/LoginServiceButtons';
import { channels, type Channel } from './channels';

/** Where the notice leads, by the service's word for it. */
const ways: Record<string, (channel: Channel) => unknown> = {
  login: (channel) => replacePage(channels[channel].loginPage, { target: channels[channel].loginTarget }),
  'service-request': (channel) => replacePage('ServiceRequestForm', { serviceId: channels[channel].number }),
};

type Props = { channel: Channel; message: string; target: string };

/** Says why a channel is closed to the customer and leads to what opens it; nothing where it is open. */
export const ChannelNotice = ({ channel, message, target }: Props) =>
  isBlank(message) && !ways[target] ? null : (
    <LoginServiceButtons message={message} target={target} onPress={() => ways[target]?.(channel)} />
  );
