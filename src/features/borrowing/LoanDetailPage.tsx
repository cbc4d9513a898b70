import { useState } from 'react';

import { customer } from '@/core/api/client';
import { useTexts } from '@/core/i18n/texts';
import { ApiStateView } from '@/core/page/ApiStateView';
import { Page } from '@/core/page/Page';
import { useResult } from '@/core/page/useResult';
import { TabBar, Tabs } from '@/core/ui/scroll/Tabs';
import { InvoiceTab } from './InvoiceTab';
import { LoanDetail } from './LoanDetail';
import { loanAddress, loans, type LoanKind } from './loans';
import { LoanResponse } from './records';

/** A loan: what was requested and granted, and the last invoice for loans that have invoices. */
export default function LoanDetailPage({ kind, id }: { kind: LoanKind; id: string }) {
  const t = useTexts();
  const [tab, setTab] = useState(0);
  const { detail, invoice } = loans[kind];
  const { result, reload } = useResult(customer, loanAddress(kind, id), LoanResponse, { keepFresh: true });
  return (
    <Page
      title={t(detail.title)}
      event={detail.event}
      scroll={false}
      padded={false}
      top={invoice && <TabBar titles={[t('detail'), t('pdf_microfinance')]} selected={tab} onSelect={setTab} />}
    >
      <ApiStateView result={result} retry={reload}>
        {({ data }) =>
          invoice ? (
            <Tabs selected={tab} onSelect={setTab}>
              <LoanDetail kind={kind} loan={data} />
              <InvoiceTab {...invoice} address={data.last_invoice} />
            </Tabs>
          ) : (
            <LoanDetail kind={kind} loan={data} />
          )
        }
      </ApiStateView>
    </Page>
  );
}
