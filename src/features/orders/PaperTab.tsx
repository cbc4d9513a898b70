import { customer } from '@/core/api/client';
import { path, type Path } from '@/core/api/path';
import type { ResultState } from '@/core/api/result';
import { useTexts, type TextKey } from '@/core/i18n/texts';
import { ApiStateView } from '@/core/page/ApiStateView';
import { useResult } from '@/core/page/useResult';
import { isBlank } from '@/core/text';
import { EmptySlipView } from '@/core/ui/loading/statusViews';
import { DocumentTab } from '@/core/web/DocumentTab';
import type { TabProps } from './orderKinds';
import { PaperResponse } from './records';

/** The call that returns the address of each paper, and the text shown while the order has no such paper. */
const papers = {
  invoice: { call: path`invoice`, none: 'no_invoice' },
  receipt: { call: path`payment-invoice`, none: 'no_receipt' },
  fineInvoice: { call: path`payment-fine-invoice`, none: 'no_pay_fine_invoice' },
  cancellation: { call: path`cancellation-invoice`, none: 'no_invoice' },
} as const satisfies Record<string, { call: Path; none: TextKey }>;
type Paper = keyof typeof papers;

const paperAddress = (paper: Paper, orderNumber: string) => path`${papers[paper].call}?order_number=${orderNumber}`;

/** The service has several ways to say that an order has no such paper. */
function isMissing(result: ResultState<{ data: string }>): boolean {
  if (result.state === 'data') return isBlank(result.data.data);
  return result.state === 'refused' ? isBlank(result.target) : result.state === 'error' && result.error === 'not_found';
}

/** A paper of the order, to be read and kept. */
export function PaperTab({ paper, order, title }: TabProps & { paper: Paper }) {
  const t = useTexts();
  const { result, reload } = useResult(customer, paperAddress(paper, order.order_number), PaperResponse);
  if (isMissing(result)) return <EmptySlipView text={t(papers[paper].none)} retry={reload} />;
  return (
    <ApiStateView result={result} retry={reload}>
      {({ data: address }) => <DocumentTab address={address} title={title} />}
    </ApiStateView>
  );
}
