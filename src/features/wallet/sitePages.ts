import { path } from '@/core/api/path';
import { pushPage } from '@/core/navigation/navigation';
import { sitePage } from '@/core/web/sitePage';

const signed = { person: 'wallet', signed: true } as const;

/** The two ways to pay into the wallet that the site handles. */
export default {
  BankDepositWebPage: sitePage({
    ...signed,
    title: (t) => `${t('cash_in')} (${t('bank')})`,
    address: ({ id, lang, theme }) => path`bank-deposit?lang=${lang}&uuid=${id}&theme=${theme}`,
    // "success_120" tells the deposit that was made; whatever else comes is the end
    onMessage: (message, close) => {
      close();
      const [, id] = message.split('_');
      if (!id) return;
      void pushPage('GiftTransactionPage');
      void pushPage('WalletDepositTransactionDetailPage', { id });
    },
  }),
  DepositPayslipWebPage: sitePage({ ...signed, title: 'deposit_payslip', address: ({ id, lang, theme }) => path`deposit-payslip?lang=${lang}&uuid=${id}&theme=${theme}` }),
};
