import { settings } from '@/core/settings';
import { openOutside } from '@/core/ui/openOutside';

/** Begins a mail to the support. */
export const writeToSupport = () => openOutside(`mailto:${settings.supportAddress}?subject=&body=`);
