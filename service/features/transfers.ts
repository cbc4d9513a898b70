/*
 * Carries out transfers of kyat and points between wallets and agents. A table describes the kinds
 * of transfer, and a loop turns each entry into three calls: `confirm` checks the payment and
 * shows its cost, `otp-verification` checks it again and sends a code, and `store` checks it once
 * more, tests the code and moves the money. The calls share two maps that remember, for each
 * person, the payment of the latest code and the code already spent. A refusal travels as a
 * `Later` text, while a request that the app has put together wrongly throws.
 */
import { ONE, readAmount } from '@/core/amount';
import { PlainAnswer } from '@/core/api/record';
import { AccountResponse, CheckResponse, CodeSentResponse } from '@/features/transfer/records';
import { decipher } from '../cipher';
import { fieldErrors, Later, ok, refuse, takes, words, type Feature, type Received } from '../kit';
import { kinds, KYAT_PER_POINT, move, walletLimits, type Fund } from '../money';
import type { People, Person } from '../people';
import { codeRefusal, wrongCode } from './account';

const RESEND_AFTER = 45;

/**
 * What sets one transfer apart from another. `check`, `pay` and the handlers read these fields
 * instead of the path, so a new transfer that fits them needs an entry in `roads` and no new
 * handler.
 */
type Road = {
  /** An agent chooses the balance with each payment, in `transfer_method`. */
  from: 'deposit' | 'borrow' | 'points' | 'agent';
  /**
   * Together with `from` this picks the balance that is credited: `agent` means `agentDeposit`,
   * while `customer` means `points` if points are sent and `deposit` otherwise.
   */
  to: 'customer' | 'agent';
  /**
   * The agent pays out banknotes, so the agent's `cashbook` must cover the amount, and the limit
   * for withdrawals replaces the one for transfers.
   */
  cashOut?: true;
  /** Kyat for each thousand, paid on top of the amount. */
  fee: number;
  /** Kyat for each thousand, which the business pays to the agent who sends the money. */
  commission?: number;
  /** The fields in "encrypt", in their order. It may differ between a typed number and a scanned code. */
  sealed: string[];
};

/** The kinds of transfers, by their paths. */
const roads: Record<string, Road> = {
  'gift/transfer': {
    from: 'deposit',
    to: 'customer',
    fee: 3,
    sealed: ['to_account,amount,remark', 'to_account,amount,remark,qr_type'],
  },
  'gift/transfer/agent': {
    from: 'deposit',
    to: 'agent',
    fee: 0,
    sealed: ['to_account,amount,remark', 'to_account,amount,remark,qr_type'],
  },
  'gift/borrow-transfer': { from: 'borrow', to: 'customer', fee: 3, sealed: ['to_account,amount,qr_type,remark'] },
  'gift/borrow-transfer/agent': {
    from: 'borrow',
    to: 'agent',
    fee: 0,
    sealed: ['to_account,qr_type,amount,remark', 'to_account,amount,qr_type,remark'],
  },
  'gift/point-transfer': {
    from: 'points',
    to: 'customer',
    fee: 0,
    sealed: ['to_account,point,remark', 'to_account,point,qr_type,remark'],
  },
  'gift/point-transfer/agent': {
    from: 'points',
    to: 'agent',
    fee: 0,
    sealed: ['to_account,point,remark', 'to_account,point,qr_type,remark'],
  },
  'gift/cash-out/agent': { from: 'deposit', to: 'agent', cashOut: true, fee: 5, sealed: ['to_account,amount,remark'] },
  'gift/cash-out/borrow/agent': {
    from: 'borrow',
    to: 'agent',
    cashOut: true,
    fee: 5,
    sealed: ['to_account,amount,remark'],
  },
  'agent-portal/transfer': {
    from: 'agent',
    to: 'customer',
    fee: 1,
    commission: 2,
    sealed: ['to_account,amount,remark,transfer_method,qr_type'],
  },
  'agent-portal/transfer/agent': {
    from: 'agent',
    to: 'agent',
    fee: 1,
    commission: 0,
    sealed: ['to_account,amount,remark,transfer_method,qr_type'],
  },
};

/** The balances from which an agent can pay, by `transfer_method`. */
const sources: Record<string, { fund: Fund; name: Later }> = {
  1: { fund: 'agentDeposit', name: words('From deposit', 'အပ်ငွေမှ', '从预存款') },
  2: { fund: 'cashbook', name: words('From cashbook', 'ငွေစာရင်းမှ', '从现金账') },
};

const unknownReceiver = words(
  'There is no account with this number.',
  'ဤနံပါတ်ဖြင့် အကောင့် မရှိပါ။',
  '没有使用该号码的账户。',
);
const ownNumber = words('This is your own number.', 'ဤနံပါတ်သည် သင့်ကိုယ်ပိုင်နံပါတ် ဖြစ်သည်။', '这是您自己的号码。');
export const oddAmount = words('Please check the amount.', 'ပမာဏကို စစ်ဆေးပါ။', '请检查金额。');
const tooLittle = words('Your balance is too low.', 'သင့်လက်ကျန်ငွေ မလုံလောက်ပါ။', '您的余额不足。');
const tooMuch = words(
  'This is more than your level allows at a time.',
  'သင့်အဆင့်အတွက် တစ်ကြိမ်ခွင့်ပြုထားသော ပမာဏထက် များနေပါသည်။',
  '超过您的级别单次允许的金额。',
);
const fullWallet = words(
  "The receiver's wallet cannot hold so much.",
  'လက်ခံသူ၏ ပိုက်ဆံအိတ်တွင် ဤပမာဏကို လက်ခံ၍ မရပါ။',
  '收款人的钱包无法容纳该金额。',
);
const noCash = words(
  'This agent has not enough cash right now.',
  'ဤကိုယ်စားလှယ်ထံတွင် ယခု ငွေသား မလုံလောက်ပါ။',
  '该代理商目前现金不足。',
);
const earlierSignIn = words(
  'This payment was begun before you logged in anew. Please begin again.',
  'ဤငွေလွှဲမှုသည် ယခင်အကောင့်ဝင်ချိန်က စတင်ခဲ့ခြင်း ဖြစ်သည်။ ပြန်စပါ။',
  '此付款在您重新登录之前开始，请重新操作。',
);
const shortCode = words('The code has six digits.', 'ကုဒ်တွင် ဂဏန်း 6 လုံး ပါပါသည်။', '验证码为六位数字。');
const lateCode = words(
  'This code is too old. Please ask for a new one.',
  'ကုဒ် သက်တမ်းကုန်သွားပါပြီ။ ကုဒ်အသစ် တောင်းပါ။',
  '验证码已过期，请重新获取。',
);
const usedCode = words('This code has been used already.', 'ဤကုဒ်ကို အသုံးပြုပြီးပါပြီ။', '此验证码已使用过。');

/** A payment as the service has checked it. */
type Checked = { from: Fund; receiver: Person; amount: number; fee: number; commission: number; remark: string };

/** Checks a payment. Returns a text if it must be refused. */
function check(people: People, person: Person, road: Road, fields: Received['fields']): Checked | Later {
  // The tests below run in a fixed order, and the first that fails decides which text the person
  // reads.
  const { to_account: phone, remark = '' } = fields;
  const receiver = people.withPhone(phone);
  if (!receiver) return unknownReceiver;
  // Wallet roads name their balance themselves. For an agent, `transfer_method` 1 gives
  // `agentDeposit` and 2 gives `cashbook`; another value is an error of the app, not of the
  // person, so the next line throws instead of returning a text.
  const from = road.from === 'agent' ? sources[fields.transfer_method ?? '']?.fund : road.from;
  if (!from) throw new Error(`No balance is called ${fields.transfer_method}`);
  // One person can have both a wallet and an agent's account. The own number is refused only when
  // the money would return to the same side, so wallet to own agent account and agent to own
  // wallet both pass.
  if (receiver === person && road.to === (road.from === 'agent' ? 'agent' : 'customer')) return ownNumber;
  const asked = readAmount(fields[road.from === 'points' ? 'point' : 'amount']);
  // `readAmount` gives a bigint scaled by `ONE`. The remainder test refuses fractions, so whole
  // amounts above zero are what passes.
  if (asked === undefined || asked <= 0n || asked % ONE !== 0n) return oddAmount;
  // may be rounded above 2^53, which is far above every limit
  const amount = Number(asked / ONE);
  const limit = road.cashOut ? walletLimits.max_withdraw_amount : walletLimits.max_transfer_amount;
  // The limits are in kyat, so points are exempt from this one and from the wallet's ceiling
  // further down.
  if (road.from !== 'points' && amount > limit) return tooMuch;
  // Rounded up: 1,500 at 3 in a thousand is 4.5, so the fee is 5 and the balance must hold 1,505.
  const fee = Math.ceil((amount * road.fee) / 1000);
  if (amount + fee > person[from]) return tooLittle;
  if (road.from !== 'points' && road.to === 'customer' && receiver.deposit + amount > walletLimits.max_wallet_amount)
    return fullWallet;
  if (road.cashOut && receiver.cashbook < amount) return noCash;
  // Rounded down, unlike the fee: 1,499 at 2 in a thousand is 2.998 and earns 2. At that rate an
  // amount below 500 earns 0, and `pay` then leaves the commission out.
  const commission = Math.floor((amount * (road.commission ?? 0)) / 1000);
  return { from, receiver, amount, fee, commission, remark };
}

/** Moves the money. Returns the id of the movement in the sender's history. */
function pay(people: People, person: Person, road: Road, checked: Checked, isCashIn: boolean): number {
  const { receiver, amount, fee, commission, remark: text } = checked;
  const from = [person, checked.from] as const;
  const kind = kinds[road.cashOut ? 'cashOut' : isCashIn ? 'cashIn' : road.from === 'points' ? 'points' : 'transfer'];
  const line = { kind, text, fee };
  const received: Fund = road.to === 'agent' ? 'agentDeposit' : road.from === 'points' ? 'points' : 'deposit';
  // One movement is enough while both sides hold the same unit. Points sent to an agent are the
  // exception, handled after this block.
  if (road.from !== 'points' || road.to === 'customer') {
    // In a cash-out of 10,000 the fee is 50, so `check` has asked for a balance of 10,050. The
    // agent gains 10,000 in `agentDeposit` here and loses 10,000 from `cashbook` in the next
    // movement, which leaves out `line` so that the fee is not stated twice.
    const id = move(people, { ...line, from, to: [receiver, received], amount });
    // the agent hands out the cash
    if (road.cashOut)
      move(people, { kind, text, from: [receiver, 'cashbook'], to: 'cash desk', behind: person, amount });
    // Paid from `fees` and not out of the payment, so the receiver's amount is not reduced by it.
    if (commission > 0)
      move(people, { kind: kinds.commission, from: 'fees', to: [person, 'agentDeposit'], amount: commission });
    return id;
  }
  // an agent's account cannot have points: the shop takes them and pays the agent in kyat
  const id = move(people, { ...line, from, to: 'shop', behind: receiver, amount });
  // The shop is the formal partner in both movements, so `behind` names the real one: the agent in
  // the first, the sender in this one.
  move(people, {
    ...line,
    from: 'shop',
    behind: person,
    to: [receiver, received],
    amount: amount * KYAT_PER_POINT,
  });
  return id;
}

/** All transfers of money and points, by wallet holders and by agents. */
export const transfers: Feature = ({ get, post, people }) => {
  for (const [root, as] of [
    ['gift', 'wallet'],
    ['agent-portal', 'agent'],
  ] as const)
    for (const kind of ['customer', 'agent'])
      get(`${root}/to-account-${kind}`, AccountResponse, ({ signedIn, query }) => {
        signedIn(as);
        takes(query, ['phone']);
        const found = people.withPhone(query.phone);
        if (!found) return refuse(unknownReceiver);
        const { walletAccount, name, phone, email, city } = found;
        return ok({ account_number: walletAccount, name, phone, email, city });
      });

  /** For each person: the payment for which the latest code was sent, and that code once it has been used. */
  const sentFor = new Map<Person, string>();
  const used = new Map<Person, string>();

  for (const [place, road] of Object.entries(roads)) {
    const quantity = road.from === 'points' ? 'point' : 'amount';
    const as = road.from === 'agent' ? 'agent' : 'wallet';
    // The extra fields of `confirm` and `otp-verification`. `store` has its own list, because a
    // cash-out no longer brings `guard_token` there.
    const beside = as === 'agent' ? ['transfer_method', 'qr_type'] : [road.cashOut ? 'guard_token' : 'qr_type?'];
    const request = ['to_account', quantity, 'remark', 'encrypt', ...beside];

    /** Checks "encrypt", in which the app must repeat the payment, together with the guard token of its sign-in. */
    const misfit = ({ fields, headers }: Received) => {
      // Takes out the guard token under the name that fits the role, so that `copy` holds just the
      // payment. The order of its keys counts: `to_account,remark,amount` fails where
      // `to_account,amount,remark` is expected.
      const { [as === 'agent' ? 'agent_guard_token' : 'guard_token']: guard, ...copy } = JSON.parse(
        decipher(fields.encrypt ?? ''),
      ) as Record<string, string | number>;
      if (!road.sealed.includes(Object.keys(copy).join()))
        throw new Error(`"encrypt" holds ${Object.keys(copy).join()}`);
      // JSON may carry a number where the form has text, hence `String`: the number 1500 in
      // "encrypt" agrees with the field `1500`.
      const differs = Object.keys(copy).find((name) => String(copy[name]) !== fields[name]);
      if (differs) throw new Error(`"encrypt" has another ${differs}`);
      // A new sign-in between two steps is no error of the app, so this returns a text instead of
      // throwing. `undefined` means that everything fits, and lets the `??` in the handlers go on
      // to `check`.
      return guard === people.signedBy(headers.authorization)?.guard ? undefined : earlierSignIn;
    };

    post(`${place}/confirm`, CheckResponse, (asked) => {
      const person = asked.signedIn(as);
      takes(asked.fields, request);
      const checked = misfit(asked) ?? check(people, person, road, asked.fields);
      if (checked instanceof Later) return refuse(checked);
      const { receiver, amount, fee, commission, remark } = checked;
      // `amount` changes its type with the road: a text with the kyat sent or, for points, a
      // number with their worth in kyat, while `point` holds the text.
      return ok({
        to_account_name: receiver.name,
        to_account: receiver.phone,
        to_account_city: receiver.city,
        remark,
        encrypt: asked.fields.encrypt,
        ...(road.from === 'points'
          ? { point: String(amount), amount: amount * KYAT_PER_POINT }
          : { amount: String(amount), transaction_fee: fee }),
        ...(as === 'agent' && {
          commission_fee: commission,
          transfer_method_name: sources[asked.fields.transfer_method!]!.name,
        }),
      });
    });

    post(`${place}/otp-verification`, CodeSentResponse, (asked) => {
      const person = asked.signedIn(as);
      takes(asked.fields, request);
      const checked = misfit(asked) ?? check(people, person, road, asked.fields);
      if (checked instanceof Later) return refuse(checked);
      // Comes after the checks, so a refused payment sends no code and leaves the entry of an
      // earlier one alone.
      people.sendCode(person.phone);
      // There is one entry for each person across all roads, so asking for a code for a second
      // payment makes `store` refuse the first.
      sentFor.set(person, asked.fields.encrypt!);
      // A new code may happen to repeat the digits of the last one. Without this line it would be
      // refused as used.
      used.delete(person);
      return ok({
        ...asked.fields,
        resend_otp_interval: RESEND_AFTER,
        description: words(
          `A code has been sent to ${person.phone}. It pays this transfer once, within five minutes.`,
          `${person.phone} သို့ ကုဒ် ပို့ထားပါသည်။ ဤငွေလွှဲမှုအတွက် ငါးမိနစ်အတွင်း တစ်ကြိမ်သာ သုံးနိုင်ပါသည်။`,
          `验证码已发送至 ${person.phone}，五分钟内有效，仅可用于此笔交易一次。`,
        ),
      });
    });

    post(`${place}/store`, PlainAnswer, (asked) => {
      const person = asked.signedIn(as);
      const { fields } = asked;
      takes(fields, [
        'to_account',
        quantity,
        'remark',
        'encrypt',
        'otp_code',
        ...(road.cashOut ? [] : as === 'agent' ? beside : ['qr_type']),
      ]);
      const code = fields.otp_code!;
      if (code.length < 6) return fieldErrors({ otp_code: shortCode });
      // Tested before the payment itself, because the first `store` has already lowered the
      // balance: a repeated request would otherwise be told that the balance is too low.
      if (used.get(person) === code) return refuse(usedCode);
      // Checked anew, since balances may have changed after the code was sent.
      const checked = misfit(asked) ?? check(people, person, road, fields);
      if (checked instanceof Later) return refuse(checked);
      // "encrypt" must be the very text for which the latest code was sent. If no code was asked
      // for, the map gives `undefined` and the payment is refused here too.
      if (sentFor.get(person) !== fields.encrypt) return refuse(wrongCode);
      const refusal = codeRefusal(people, person.phone, code, lateCode);
      if (refusal) return refuse(refusal);
      // Marked before the money moves: if `pay` throws, the code stays spent and the person needs
      // a new one.
      used.set(person, code);
      const shown = checked.amount.toLocaleString('en-US');
      const { name } = checked.receiver;
      return ok(
        { trx_id: pay(people, person, road, checked, fields.qr_type === '2') },
        {
          message:
            road.from === 'points'
              ? words(
                  `${shown} points sent to ${name}`,
                  `${name} သို့ ပွိုင့် ${shown} ပို့ပြီးပါပြီ`,
                  `已向 ${name} 发送 ${shown} 积分`,
                )
              : words(
                  `${shown} kyat sent to ${name}`,
                  `${name} သို့ ${shown} ကျပ် ပို့ပြီးပါပြီ`,
                  `已向 ${name} 汇出 ${shown} 缅元`,
                ),
        },
      );
    });
  }
};
