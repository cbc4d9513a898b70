import { useState, type ReactNode } from 'react';

import { customer } from '@/core/api/client';
import { useTexts, type TextKey } from '@/core/i18n/texts';
import { resetToPage } from '@/core/navigation/navigation';
import { ApiStateView } from '@/core/page/ApiStateView';
import { Page } from '@/core/page/Page';
import { useResult } from '@/core/page/useResult';
import { TabBar, Tabs } from '@/core/ui/scroll/Tabs';
import { InformationTab } from './InformationTab';
import { IssuedTab } from './IssuedTab';
import { orderAddress, orderKinds, orderTitle, type OrderKindName, type OrderTab, type TabProps } from './orderKinds';
import { PaperTab } from './PaperTab';
import { PaySlipTab } from './PaySlipTab';
import { OrderResponse } from './records';
import { RequisitionTab } from './RequisitionTab';

const tabs: Record<OrderTab, { title: TextKey; draw: (props: TabProps) => ReactNode }> = {
  information: { title: 'order_det', draw: (props) => <InformationTab {...props} /> },
  invoice: { title: 'invoice', draw: (props) => <PaperTab paper="invoice" {...props} /> },
  paySlips: { title: 'payslip', draw: (props) => <PaySlipTab {...props} /> },
  receipt: { title: 'receive_invoice', draw: (props) => <PaperTab paper="receipt" {...props} /> },
  fineInvoice: { title: 'payment_fine_invoice', draw: (props) => <PaperTab paper="fineInvoice" {...props} /> },
  cancellation: { title: 'cancel_invoice', draw: (props) => <PaperTab paper="cancellation" {...props} /> },
  issued: { title: 'issued_record', draw: ({ order }) => <IssuedTab records={order.issued_records} /> },
  requisitions: { title: 'do_requisition', draw: (props) => <RequisitionTab {...props} /> },
};

/** One placed order with all its papers. */
export default function OrderPage({ kind, orderNumber }: { kind: OrderKindName; orderNumber: string }) {
  const t = useTexts();
  const [shown, setShown] = useState(0);
  const { result, reload } = useResult(customer, orderAddress(kind, orderNumber), OrderResponse, { keepFresh: true });
  const { tabs: names, home } = orderKinds[kind];
  return (
    <Page
      title={orderTitle(t, kind)}
      scroll={false}
      padded={false}
      actions={[{ icon: 'home', label: t('home'), onPress: () => resetToPage(home) }]}
      top={
        result.state === 'data' && (
          <TabBar titles={names.map((name) => t(tabs[name].title))} selected={shown} onSelect={setShown} />
        )
      }
    >
      <ApiStateView result={result} retry={reload}>
        {({ data }) => (
          <Tabs selected={shown} onSelect={setShown}>
            {names.map((name) => tabs[name].draw({ kind, order: data, title: t(tabs[name].title) }))}
          </Tabs>
        )}
      </ApiStateView>
    </Page>
  );
}
