import { useTexts } from '@/core/i18n/texts';
import { EmptySlipView } from '@/core/ui/loading/statusViews';

/** The last invoice of a loan. */
export function InvoiceTab(_: { kind: 'borrowInvoice' | 'walletBorrowInvoice'; address: string | undefined }) {
  const t = useTexts();
  return <EmptySlipView text={t('no_invoice')} />;
}
