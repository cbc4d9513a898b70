import { settings } from '@/core/settings';
import { copyText } from '@/core/ui/dialogs/copyText';

/** Few of these devices have a mail program set up: the address is copied, to be used wherever the user writes mail. */
export const writeToSupport = () => copyText(settings.supportAddress, { shown: settings.supportAddress });
