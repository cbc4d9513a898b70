import { useEffect } from 'react';

import { logAnalyticsEvent } from '@/core/device/reports';
import { useTexts } from '@/core/i18n/texts';
import { isBlank } from '@/core/text';
import { EmptySlipView } from '@/core/ui/loading/statusViews';
import { DocumentTab } from '@/core/web/DocumentTab';

/** How the invoices of each side are kept, and what the usage reports call the opening of one. */
const invoices: Record<'borrowInvoice' | 'walletBorrowInvoice', { event?: string }> = {
  borrowInvoice: {},
  walletBorrowInvoice: { event: 'GifInvoicePage' },
};

/** The last invoice of a loan, to be read and kept. */
export function InvoiceTab({ kind, address }: { kind: keyof typeof invoices; address: string | undefined }) {
  const t = useTexts();
  const { event } = invoices[kind];
  useEffect(() => {
    if (event) logAnalyticsEvent(event);
  }, [event]);
  if (isBlank(address)) return <EmptySlipView text={t('no_borrow_application_invoice')} />;
  return <DocumentTab kind={kind} address={address} title={t('microfinance')} />;
}
