import { path } from '@/core/api/path';
import { pushPageAbove, replacePage } from '@/core/navigation/navigation';
import { moneyHasMoved } from '@/core/session/profile';
import { openMade, sitePage } from '@/core/web/sitePage';

const form = { person: 'wallet', signed: true, handsIn: true, reload: 'start', photos: true } as const;

/** The two ways to pay into the wallet that the site handles. */
export default {
  BankDepositWebPage: sitePage({
    ...form,
    title: (t) => `${t('cash_in')} (${t('bank')})`,
    address: ({ id, lang, theme }) => path`bank-deposit?lang=${lang}&uuid=${id}&theme=${theme}`,
    onMessage: openMade((id, form) => {
      moneyHasMoved();
      void pushPageAbove(form, 'WalletDepositTransactionDetailPage', { id });
      void replacePage(form, 'GiftTransactionPage');
    }),
  }),
  DepositPayslipWebPage: sitePage({
    ...form,
    title: 'deposit_payslip',
    address: ({ id, lang, theme }) => path`deposit-payslip?lang=${lang}&uuid=${id}&theme=${theme}`,
  }),
};
