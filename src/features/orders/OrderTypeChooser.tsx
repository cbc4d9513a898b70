import { useState, type ReactNode } from 'react';

import { phrase, textOf, useTexts, type Wording } from '@/core/i18n/texts';
import { orderTypesOf, type OrderType } from '@/core/session/profile';
import { useProfile } from '@/core/session/useProfile';
import { ApiStateView, EmptySlipView } from '@/core/ui/loading/statusViews';
import { Page } from '@/core/ui/page/Page';
import { TabBar, Tabs } from '@/core/ui/page/Tabs';
import { SHIPMENT_ORDERS } from '@/features/shipment/orders';
import { ShipmentOrderList } from '@/features/shipment/ShipmentOrderList';
import { OrderList } from './OrderList';

type Tab = {
  /** The service's number for the type, with which the page is opened. */
  number: number;
  title: Wording;
  draw: () => ReactNode;
};

const NoOrderList = () => <EmptySlipView text={useTexts()('no_order_list')} />;

const tabs: Record<OrderType, Tab> = {
  terminalWholesale: { number: 1, title: 'terminal', draw: () => <OrderList kind="terminalWholesale" /> },
  doorToDoor: { number: 4, title: 'dtod', draw: () => <OrderList kind="doorToDoor" /> },
  fuelTrader: { number: 5, title: 'ws_price', draw: () => <OrderList kind="fuelTrader" /> },
  demandOrder: {
    number: 7,
    title: (t) => phrase('Demand', t('order_single')),
    draw: () => <OrderList kind="demandOrder" />,
  },
  retail: { number: 2, title: 'psr', draw: () => <OrderList kind="retail" /> },
  wholesale: { number: 3, title: 'psw', draw: () => <NoOrderList /> },
  shipment: {
    number: SHIPMENT_ORDERS,
    title: (t) => phrase('Shipment', t('order_single')),
    draw: () => <ShipmentOrderList />,
  },
};

const typeOf = (number: number) => (Object.keys(tabs) as OrderType[]).find((type) => tabs[type].number === number);

/** The customer's orders: a tab for each type that the profile allows. */
export default function OrderTypeChooser({ orderType }: { orderType: number }) {
  const t = useTexts();
  const { result, reload } = useProfile('customer');
  const [chosen, choose] = useState(() => typeOf(orderType));
  const types = result.state === 'data' ? orderTypesOf(result.data) : [];
  // by its name, since a reload may bring other types
  const selected = Math.max(
    0,
    types.findIndex((type) => type === chosen),
  );
  const select = (place: number) => choose(types[place]);
  return (
    <Page
      title={t('order')}
      scroll={false}
      padded={false}
      top={
        types.length > 0 && (
          <TabBar titles={types.map((type) => textOf(t, tabs[type].title))} selected={selected} onSelect={select} />
        )
      }
    >
      <ApiStateView result={result} retry={reload}>
        {() =>
          types.length > 0 ? (
            <Tabs selected={selected} onSelect={select}>
              {types.map((type) => tabs[type].draw())}
            </Tabs>
          ) : (
            <NoOrderList />
          )
        }
      </ApiStateView>
    </Page>
  );
}
