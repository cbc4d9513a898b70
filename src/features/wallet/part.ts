import { phrase } from '@/core/i18n/texts';
import { member } from '@/core/navigation/pages';
import AddCityPage from './AddCityPage';
import AgentDetailPage from './AgentDetailPage';
import AgentDirectoryPage from './AgentDirectoryPage';
import BankCashOutPage from './BankCashOutPage';
import CashInAmountPage from './CashInAmountPage';
import CashInMethodPage from './CashInMethodPage';
import CashInQrCardPage from './CashInQrCardPage';
import CashOutPage from './CashOutPage';
import GenerateQRPage from './GenerateQRPage';
import HistoryPage from './histories/HistoryPage';
import TransactionPage from './histories/TransactionPage';
import ManualPage from './ManualPage';
import PaymentServiceUpgradePage from './PaymentServiceUpgradePage';
import sitePages from './sitePages';
import WalletHomePage from './WalletHomePage';
import WalletProfilePage from './WalletProfilePage';

export default {
  ...sitePages,
  WalletHomePage,
  WalletProfilePage,
  PaymentServiceUpgradePage,
  AddCityPage,

  GenerateQRPage: member(GenerateQRPage, { as: 'wallet', event: 'GenerateQRPage' }),
  AgentReceiveQrPage: member(GenerateQRPage, { as: 'agent' }),
  CashInMethodPage,
  CashInAmountPage,
  CashInQrCardPage,
  HowToCashInPage: member(ManualPage, { title: 'how_cash_in', section: 'cashin_with_agent' }),
  CashOutPage,
  BankCashOutPage: member(BankCashOutPage, {
    title: (t) => `${t('cash_out')} (${t('bank')})`,
    event: 'CashoutFromBankAccount',
  }),
  AgentBankCashOutPage: member(BankCashOutPage, { title: (t) => phrase(t('cash_out'), t('bank')) }),
  HowToCashOutPage: member(ManualPage, { title: 'how_cash_out', section: 'cashout_with_agent' }),

  AgentDirectoryPage,
  AgentDetailPage,

  GiftTransactionPage: member(HistoryPage, { of: 'deposit' }),
  BorrowTransactionPage: member(HistoryPage, { of: 'borrow' }),
  PointTransactionPage: member(HistoryPage, { of: 'point' }),
  WalletDepositTransactionDetailPage: member(TransactionPage, { of: 'deposit' }),
  WalletBorrowTransactionDetailPage: member(TransactionPage, { of: 'borrow' }),
  PointTransactionDetailPage: member(TransactionPage, { of: 'point' }),
  DepositTransactionPage: member(HistoryPage, { of: 'agentDeposit' }),
  AgentCashbookPage: member(HistoryPage, { of: 'cashbook' }),
  ShopTransferCashbookPage: member(HistoryPage, { of: 'shopCashbook' }),
  AgentDepositTransactionDetailPage: member(TransactionPage, { of: 'agentDeposit' }),
  CashbookTransactionDetailPage: member(TransactionPage, { of: 'cashbook' }),
  ShopTransferTransactionDetailPage: member(TransactionPage, { of: 'shopCashbook' }),
};
