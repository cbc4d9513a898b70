import { logAnalyticsEvent } from '@/core/device/reports';
import type { TextKey, Translate } from '@/core/i18n/texts';

/** Something that the business offers, and the way to it. */
export type Service = {
  label: TextKey | ((t: Translate) => string);
  picture: number;
  /** The usage event of each press. */
  event?: string;
  open: () => unknown;
};

export const nameOf = ({ label }: Service, t: Translate) => (typeof label === 'function' ? label(t) : t(label));

export function openService({ event, open }: Service) {
  if (event) logAnalyticsEvent(event);
  void open();
}
