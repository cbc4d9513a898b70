import { Later, ledger, time, words } from './kit';
import { notify } from './notices';
import type { People, Person } from './people';

/** A person's balances: three as the owner of a wallet, three as an agent. All but the points are in kyat. */
export type Fund = 'deposit' | 'borrow' | 'points' | 'agentDeposit' | 'cashbook' | 'shopCashbook';
/** Where money comes from or goes to outside people's balances. Only these change the sum of all balances. */
export type Outside = 'cash desk' | 'bank' | 'shop' | 'supplier' | 'lender' | 'fees';
/** [person, 'deposit'] or 'shop' */
export type Account = readonly [owner: Person, fund: Fund] | Outside;

export const KYAT_PER_POINT = 10;
/** The limits of every wallet in kyat, named as in its profile. */
export const walletLimits = {
  max_wallet_amount: 5_000_000,
  max_transfer_amount: 1_000_000,
  max_withdraw_amount: 500_000,
};

/** The titles of movements in the histories. */
export const kinds = {
  opening: words('Brought forward', 'ယခင်လက်ကျန်', '期初余额'),
  cashIn: words('Cash in', 'ငွေသွင်း', '存入现金'),
  cashOut: words('Cash out', 'ငွေထုတ်', '提现'),
  supply: words('Cash from the shop', 'ဆိုင်မှ ငွေသား', '商店现金'),
  handOver: words('Cash handed over', 'ငွေသား လွှဲအပ်ခြင်း', '上交现金'),
  transfer: words('Transfer', 'ငွေလွှဲ', '转账'),
  purchase: words('Fuel order', 'စက်သုံးဆီ အော်ဒါ', '燃油订单'),
  loan: words('Loan', 'ချေးငွေ', '借款'),
  reward: words('Points for an order', 'အော်ဒါအတွက် ပွိုင့်', '订单积分'),
  points: words('Point transfer', 'ပွိုင့်လွှဲ', '积分转账'),
  commission: words('Commission', 'ကော်မရှင်', '佣金'),
  deletion: words('Deleted transfer', 'ဖျက်လိုက်သော ငွေလွှဲမှု', '已删除的转账'),
};

/** One side of a movement, as its history shows it. */
export type Line = {
  /** The same on both sides of the movement. */
  id: number;
  /** "2026-05-31 14:05:00" */
  at: string;
  kind: Later;
  text: string;
  account: Account;
  other: Account;
  /** The person behind the shop or the cash desk, shown in its place: an agent sees whose points the shop pays for. */
  behind?: Person;
  /** Positive if the account received it. */
  amount: number;
  /** Paid on top of the amount, by the side that gives. */
  fee: number;
  /** The account's balance afterwards. */
  balance: number;
};

export type Movement = Pick<Line, 'kind' | 'behind'> &
  Partial<Pick<Line, 'at' | 'text' | 'fee'>> & {
    from: Account;
    to: Account;
    amount: number;
    /** The receiver gets no notification. */
    silent?: true;
  };

const allLines = ledger<Line>();

const isSame = (one: Account, other: Account) =>
  typeof one === 'string' || typeof other === 'string' ? one === other : one.every((part, at) => part === other[at]);

/** What has happened to an account, the latest first. */
export const historyOf = (people: People, account: Account) =>
  allLines(people).filter((line) => isSame(line.account, account));

export const balanceOf = (people: People, account: Account): number =>
  typeof account === 'string' ? (historyOf(people, account)[0]?.balance ?? 0) : account[0][account[1]];

/** How the receiver is notified, by balance: the inbox, the type in the notification's link, and the balance's name. */
const told = {
  deposit: { inbox: 'wallet', link: 'payment_service_deposit_transaction', name: words('deposit', 'စာရင်း', '账户') },
  borrow: {
    inbox: 'wallet',
    link: 'payment_service_borrow_transaction',
    name: words('loan account', 'ချေးငွေစာရင်း', '借款账户'),
  },
  points: { inbox: 'wallet', link: 'customer_point_transaction', name: words('point account', 'ပွိုင့်စာရင်း', '积分账户') },
  agentDeposit: { inbox: 'agent', link: 'agent_deposit_transaction', name: words('deposit', 'စာရင်း', '账户') },
  cashbook: { inbox: 'agent', link: 'agent_cashbook_transaction', name: words('cashbook', 'ငွေစာရင်း', '现金簿') },
  shopCashbook: {
    inbox: 'agent',
    link: 'shop_transfer_cashbook_transaction',
    name: words('shop cashbook', 'ဆိုင်ငွေစာရင်း', '商店现金簿'),
  },
} as const satisfies Record<Fund, object>;

function tellReceiver(people: People, id: number, at: string, { from, to, kind, amount, behind }: Movement) {
  if (typeof to === 'string') return;
  const [receiver, fund] = to;
  const { inbox, link, name } = told[fund];
  const giver = behind ?? (typeof from === 'string' ? undefined : from[0]);
  const shown = amount.toLocaleString('en-US');
  notify(people, {
    to: receiver,
    inbox,
    title: kind,
    description: new Later((asked) => {
      const [into, who] = [name.text(asked), giver?.name];
      const unit = fund === 'points' ? words('points', 'ပွိုင့်', '积分') : words('kyat', 'ကျပ်', '缅元');
      const sum = `${shown} ${unit.text(asked)}`;
      return words(
        `${sum} came into your ${into}${who ? ` from ${who}` : ''}.`,
        `${who ? `${who} ထံမှ ` : ''}သင့်${into}သို့ ${sum} ဝင်ပါပြီ။`,
        `${who ? `${who} 向` : ''}您的${into}存入 ${sum}。`,
      ).text(asked);
    }),
    about: `${link}&id=${id}`,
    at,
  });
}

const isPoints = (account: Account) => typeof account !== 'string' && account[1] === 'points';

/**
 * Moves money or points: move(people, { kind: words('Order', …), from: [buyer, 'deposit'], to: 'shop', amount: 5000 })
 * Returns the id of the movement. Throws if the balance is too low: the caller must refuse that before.
 */
export function move(people: People, movement: Movement): number {
  const { from, to, amount, fee = 0, at = time(), text = '', kind, behind } = movement;
  if (!Number.isSafeInteger(amount) || !Number.isSafeInteger(fee) || amount <= 0 || fee < 0)
    throw new Error(`${amount} with a fee of ${fee} cannot be moved`);
  // a customer sells points to the shop, and the shop pays the receiver in kyat
  if (typeof from !== 'string' && typeof to !== 'string' && isPoints(from) !== isPoints(to))
    throw new Error('Points are no kyat');

  const lines = allLines(people);
  const id = (lines[0]?.id ?? 1000) + 1;
  const enter = (account: Account, other: Account, change: number, cost = 0) => {
    const balance = balanceOf(people, account) + change - cost;
    if (typeof account !== 'string') {
      if (balance < 0) throw new Error(`${account[0].name} has too little for ${amount} from "${account[1]}"`);
      account[0][account[1]] = balance;
    }
    lines.unshift({ id, at, kind, text, account, other, behind, amount: change, fee: cost, balance });
  };
  enter(from, to, -amount, fee);
  enter(to, from, amount);
  if (fee > 0) enter('fees', from, fee);
  if (!movement.silent) tellReceiver(people, id, at, movement);
  return id;
}
