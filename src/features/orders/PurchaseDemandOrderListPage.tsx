import { Page } from '@/core/page/Page';
import { OrderList } from './OrderList';

/** What the customer has sold against the demands of others. */
export default function PurchaseDemandOrderListPage() {
  return (
    <Page title="Purchase Demand Order" scroll={false} padded={false}>
      <OrderList kind="purchaseDemand" />
    </Page>
  );
}
