import type { ReactNode } from 'react';

import { logAnalyticsEvent } from '@/core/device/reports';
import type { Wording } from '@/core/i18n/texts';

/** Something that the business offers, and the way to it. */
export type Service = {
  label: Wording;
  picture: number;
  /** The usage event of each press. */
  event?: string;
  /** Shown below the label, such as the progress of an upload. */
  Below?: () => ReactNode;
  open: () => unknown;
};

export function openService({ event, open }: Service) {
  if (event) logAnalyticsEvent(event);
  void open();
}
