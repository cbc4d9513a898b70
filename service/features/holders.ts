import { AgentProfileResponse, WalletProfileResponse } from '@/core/session/records';
import { encipher } from '../cipher';
import { ok, picture, refuse, words, type Feature } from '../kit';
import { KYAT_PER_POINT, walletLimits } from '../money';
import { countUnread } from '../notices';
import type { Person } from '../people';
import { shopOf, SUPPLIER } from './agent';

/** The content of the QR code that others scan to pay this person, as a customer or as an agent. */
const receiveCode = (name: string, phone: string, isCustomer: 1 | 0) =>
  encipher(JSON.stringify({ qr_type: '1', is_customer: isCustomer, name, phone }));

/** An agent's name in the addresses of the web site. */
export const slugOf = ({ id, name }: Person) => `${name.toLowerCase().replaceAll(' ', '-')}-${id}`;

/** The profiles of those who hold a wallet, and of agents. */
export const holders: Feature = ({ get, people }) => {
  get('gift/profile', WalletProfileResponse, ({ signedIn }) => {
    const holder = signedIn('wallet');
    const { id, uuid, name, email, phone, city, cityId, address, walletAccount, deposit, borrow, points } = holder;
    if (!city)
      return refuse(words('Please tell us your city.', 'သင့်မြို့ကို ထည့်ပေးပါ။', '请告诉我们您所在的城市。'), 'add_your_city');
    return ok({
      id,
      uuid,
      name,
      email,
      phone,
      city,
      city_id: cityId,
      address,
      nrc_no: holder.nrc,
      gender: words('Male', 'ကျား', '男'),
      dob: '1988-04-17',
      profile: picture(name),
      company_name: holder.company,
      type: words('Company', 'ကုမ္ပဏီ', '公司'),
      type_no: 2,
      approve: 1,
      unread_notification: countUnread(people, holder, 'customer'),
      unread_notification_gift: countUnread(people, holder, 'wallet'),
      wallet_balance: deposit,
      wallet_account_number: walletAccount,
      borrow_balance: borrow,
      point: points,
      point_exchange_rate: { point: 1, mmk: KYAT_PER_POINT },
      level: words('Level 2', 'အဆင့် 2', '2 级'),
      ...walletLimits,
      hashValue: receiveCode(name, phone, 1),
      is_microfinance: 1,
    });
  });

  get('agent-portal/profile', AgentProfileResponse, ({ signedIn }) => {
    const person = signedIn('agent');
    const { name, email, phone, city, address, walletAccount, agentDeposit, cashbook, shopCashbook } = person;
    return ok({
      slug: slugOf(person),
      name,
      phone,
      email,
      city,
      address,
      profile: picture(name),
      nrc_no: person.nrc,
      nrc_front: picture('NRC front'),
      nrc_back: picture('NRC back'),
      latitude: '16.8047',
      longitude: '96.1349',
      wallet_account_number: walletAccount,
      wallet_balance: agentDeposit,
      level: words('Gold agent', 'ရွှေအဆင့် ကိုယ်စားလှယ်', '金牌代理'),
      max_wallet_amount: 20_000_000,
      max_transfer_amount: 3_000_000,
      max_withdraw_amount: 2_000_000,
      max_withdraw_amount_per_customer: 500_000,
      business_type: words('Grocery', 'ကုန်စုံဆိုင်', '杂货店'),
      daily_income: 450_000,
      daily_expense: 180_000,
      hashValue: receiveCode(name, phone, 0),
      cashbook_balance: cashbook,
      shop_transfer_cashbook_approve: 1,
      shop_transfer_cashbook_balance: shopCashbook,
      max_shoptransfer_cashbook_amount: 1_000_000,
      unread_notification: countUnread(people, person, 'agent'),
      unread_agentshoptransfernotification: 1,
      shop: shopOf(person),
      supplier: SUPPLIER,
      is_shopcashbook: 1,
      availableamount: shopCashbook,
      show_supermarket_sales: 1,
      show_supermarket_contact_to_sell: 1,
      redirect_supermarket_seller_agreement_form: 0,
      show_supermarket_seller_agreement_contract: 1,
      show_supermarket_sales_warning: 0,
      ...person.agent,
    });
  });
};
