import { customer } from '@/core/api/client';
import { useTexts } from '@/core/i18n/texts';
import { ApiStateView } from '@/core/page/ApiStateView';
import { Page } from '@/core/page/Page';
import { useResult } from '@/core/page/useResult';
import { useBalances } from '@/core/session/balances';
import { EmptySlipView } from '@/core/ui/loading/statusViews';
import { channels, type OrderChannel, type Purchase } from './channels';
import { PurchaseForm } from './PurchaseForm';
import { OrderFormResponse } from './records';

/** The last step of a purchase, for every channel that sells in the app. */
export default function OrderFormPage({ channel, purchase }: { channel: OrderChannel; purchase: Purchase }) {
  const t = useTexts();
  const form = useResult(customer, channels[channel].order.check, OrderFormResponse, {
    query: purchase,
    keepFresh: true,
  });
  const { result, reload } = form;
  const refresh = () => reload({ quietly: true });
  const balances = useBalances(form);
  if (result.state === 'data' && result.data.data)
    return (
      <PurchaseForm
        channel={channel}
        purchase={purchase}
        form={result.data.data}
        balances={balances}
        refresh={refresh}
      />
    );
  return (
    <Page title={t('order_form')}>
      <ApiStateView result={result} retry={reload}>
        {({ message }) => <EmptySlipView text={message || undefined} />}
      </ApiStateView>
    </Page>
  );
}
