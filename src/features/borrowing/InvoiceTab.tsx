import { useTexts } from '@/core/i18n/texts';
import { EmptySlipView } from '@/core/ui/loading/statusViews';
import type { LoanKind } from './loans';

/** The last invoice of a loan. */
export function InvoiceTab(_: { kind: LoanKind; address: string }) {
  const t = useTexts();
  return <EmptySlipView text={t('no_invoice')} />;
}
