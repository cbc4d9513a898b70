import { path } from '@/core/api/path';
import { phrase } from '@/core/i18n/texts';
import { pushPageAbove, replacePage } from '@/core/navigation/navigation';
import { moneyHasMoved } from '@/core/session/profile';
import { settings } from '@/core/settings';
import { openMade, sitePage } from '@/core/web/sitePage';

const signed = { person: 'agent', signed: true } as const;
const form = { ...signed, handsIn: true, reload: 'start', photos: true } as const;
const selling = { ...signed, remembers: true, closable: true, steps: true } as const;

/** What an agent does on pages of the site. */
export default {
  AgentBankDepositWebView: sitePage({
    ...form,
    title: (t) => `${t('cash_in')} (${t('bank')})`,
    address: ({ id, lang, theme }) => path`agent-bank-deposit?slug=${id}&lang=${lang}&theme=${theme}`,
    remembers: true,
    onMessage: openMade((id, form) => {
      moneyHasMoved();
      void pushPageAbove(form, 'AgentDepositTransactionDetailPage', { id });
      void replacePage(form, 'DepositTransactionPage');
    }),
  }),
  AgentDepositPaySlipWebView: sitePage({
    ...form,
    title: 'deposit_payslip',
    address: ({ id, lang, theme }) => path`agent-deposit-payslip?slug=${id}&lang=${lang}&theme=${theme}`,
    onMessage: () => undefined,
  }),
  CashbookTransferPaySlipWebView: sitePage({
    ...form,
    title: 'cashbook_transfer',
    address: ({ id, lang, theme }) => path`cashbook-transfer-payslip?slug=${id}&lang=${lang}&theme=${theme}`,
  }),
  CashTransferWebPage: sitePage({
    ...form,
    title: 'cash_trans_from_shop',
    address: ({ id, lang, theme }) => path`cash-transfer-shop?slug=${id}&lang=${lang}&theme=${theme}`,
  }),
  SellerAgreementFormWebPage: sitePage<object, true>({
    ...signed,
    title: (t) => phrase(t('market'), t('seller_agreement')),
    address: ({ id, lang, theme }) =>
      path`agent-portal/supermarket-seller-agreement-form?slug=${id}&lang=${lang}&theme=${theme}`,
    remembers: true,
    handsIn: true,
    answer: true,
  }),
  SupermarketContactToSellWebPage: sitePage({
    ...selling,
    handsIn: true,
    title: 'contact_to_sell',
    address: ({ id, lang, theme }) =>
      path`agent-portal/supermarket-contact-to-sell?slug=${id}&lang=${lang}&theme=${theme}`,
  }),
  SupermarketSaleWebPage: sitePage({
    ...selling,
    title: (t) => phrase(t('market'), t('sale')),
    root: `${settings.secondWebUrl}/`,
    address: ({ lang, theme }) => path`agent-portal/auto-login/supermarket?lang=${lang}&theme=${theme}`,
  }),
};
