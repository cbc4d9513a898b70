import { path } from '@/core/api/path';
import { phrase } from '@/core/i18n/texts';
import { linkWith, sitePage } from '@/core/web/sitePage';

type Order = { orderNumber: string };
type Requisition = { doNumber: string };

/** Settings of the forms for a new delivery order. They close with true when the list of orders has changed. */
const form = { person: 'customer', handsIn: true, reload: 'none', answer: true } as const;

const newRequisition = (channel: string, { themed = true } = {}) =>
  sitePage<Order, true>({
    ...form,
    title: 'new_do',
    address: ({ id, lang, theme }, { orderNumber }) =>
      path`${channel}/order/${orderNumber}/do-requistion/create?uuid=${id}&lang=${lang}${themed ? path`&theme=${theme}` : path``}`,
    history: 'neither',
  });

const requisition = (channel: string) =>
  sitePage<Order & Requisition>({
    title: 'do_requstion_detail',
    person: 'customer',
    address: ({ id, lang, theme }, { orderNumber, doNumber }) =>
      path`${channel}/order/${orderNumber}/do-requistion/${doNumber}?uuid=${id}&lang=${lang}&theme=${theme}`,
  });

const invoice = (channel: string, history: 'both' | 'arrow' = 'both') =>
  sitePage<Order & { title: string }>({
    title: (_, { title }) => title,
    address: ({ theme }, { orderNumber }) => path`${channel}/order/${orderNumber}?theme=${theme}`,
    history,
    // the same web page also confirms new orders, and sends messages for that
    onMessage: () => undefined,
  });

/** The site's pages of orders and of their delivery-order requisitions. */
export default {
  D2dDoRequisitionCreateWebView: newRequisition('door-to-door'),
  RetailDoRequisitionCreateWebView: newRequisition('petrol-station-retail'),
  TerminalDoRequisitionCreateWebView: newRequisition('terminal-wholesale'),
  FuelTradersDoRequisitionCreateWebView: newRequisition('fuel-traders', { themed: false }),
  FuelTradingDoRequisitionCreateWebView: newRequisition('fuel-trading-demand', { themed: false }),
  ImporterDoRequisitionCreateWebView: sitePage<object, true>({
    ...form,
    title: 'new_importer_do',
    address: ({ id, lang, theme }) => path`importer-do-requistion/create?uuid=${id}&lang=${lang}&theme=${theme}`,
  }),

  D2dDoRequisitionDetailWebView: requisition('door-to-door'),
  RetailDoRequisitionDetailWebView: requisition('petrol-station-retail'),
  TerminalDoRequisitionDetailWebView: requisition('terminal-wholesale'),
  FuelTradersDoRequisitionDetailWebView: requisition('fuel-traders'),
  FuelTradingDoRequisitionDetailWebView: requisition('fuel-trading-demand'),
  ImporterDoRequisitionDetailWebView: sitePage<Requisition>({
    title: (t) => phrase(t('importer_do'), t('detail')),
    person: 'customer',
    address: ({ id, lang, theme }, { doNumber }) =>
      path`importer-do-requistion/${doNumber}?uuid=${id}&lang=${lang}&theme=${theme}`,
  }),
  DoRequisitionDetailWebView: sitePage<{ link: string }>({
    title: 'do_requstion_detail',
    address: (_, { link }) => link,
  }),

  D2dOrderInvoiceWebView: invoice('d2d'),
  RetailOrderInvoiceWebView: invoice('retail'),
  TerminalOrderInvoiceWebView: invoice('wholesale', 'arrow'),
  WholesaleOrderWebView: invoice('wholesale2'),

  OrderManagementWebView: sitePage<{ link: string; title: string }>({
    title: (_, { title }) => title,
    address: ({ lang }, { link }) => linkWith(link, `lang=${lang}`),
    event: 'OrderManagementWebView',
    remembers: true,
    reload: 'afresh',
  }),
  StockBalanceWebView: sitePage({
    title: 'stock_balance',
    person: 'customer',
    address: ({ id, lang, theme }) => path`stock-balance?uuid=${id}&lang=${lang}&theme=${theme}`,
  }),
};
