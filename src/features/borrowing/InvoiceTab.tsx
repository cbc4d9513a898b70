import { useEffect } from 'react';

import { logAnalyticsEvent } from '@/core/device/reports';
import { useTexts } from '@/core/i18n/texts';
import { isBlank } from '@/core/text';
import { EmptySlipView } from '@/core/ui/loading/statusViews';
import { DocumentTab } from '@/core/web/DocumentTab';

type Props = {
  /** The usage event that opening this tab reports. */
  event?: string;
  address: string | undefined;
};

/** The last invoice of a loan, to be read and kept. */
export function InvoiceTab({ event, address }: Props) {
  const t = useTexts();
  useEffect(() => {
    if (event) logAnalyticsEvent(event);
  }, [event]);
  if (isBlank(address)) return <EmptySlipView text={t('no_borrow_application_invoice')} />;
  return <DocumentTab address={address} title={t('microfinance')} />;
}
