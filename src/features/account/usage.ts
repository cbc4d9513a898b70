import { settings } from '@/core/settings';

/** Phone numbers reach the usage service only where the settings ask for it. */
export const phoneDetails = (phone: string) => (settings.reportPhoneNumbers ? { phone } : undefined);
