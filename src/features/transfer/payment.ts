import { formatAmount, formatKyat, plainAmount, readAmount } from '@/core/amount';
import { clients } from '@/core/api/client';
import { senderToken } from '@/core/api/http';
import { path } from '@/core/api/path';
import { failed, type Outcome } from '@/core/api/result';
import { countPoints, type Translate } from '@/core/i18n/texts';
import type { PageKey } from '@/core/navigation/navigation';
import { mobileNumber, plainPhone } from '@/core/phone';
import type { Subject } from '@/core/session/unanswered';
import { readSecurePref } from '@/core/storage/preferences';
import { isBlank } from '@/core/text';
import type { TransferEntry } from './entry';
import { CheckResponse, CodeSentResponse, type PaymentCheck } from './records';
import { guardOf, signedCopy } from './signedCopy';
import { transfers, type Field, type Transfer, type TransferName, type Way } from './transfers';

/** A payment on its way from the check to the store. */
export type Payment = {
  name: TransferName;
  /** What was checked. It goes on as it is: the service compares. */
  request: Record<string, string>;
  check: PaymentCheck;
  /** The token of the sign-in under which it was checked. */
  signIn: string | undefined;
  /** The filled form, which lies below to be changed. */
  form: PageKey;
};

export const transferOf = ({ name }: Pick<Payment, 'name'>): Transfer => transfers[name];

const steps = { check: path`confirm`, code: path`otp-verification`, store: path`store` };
const post = (name: TransferName, step: keyof typeof steps) => {
  const { sender, path: road }: Transfer = transfers[name];
  return { client: clients[sender], address: path`${road}/${steps[step]}` };
};
const tokenOf = (name: TransferName) => readSecurePref(senderToken[transfers[name].sender]);

function requestOf(
  { sender, quantity }: Transfer,
  { encrypted, besides, counted }: Way,
  entry: TransferEntry,
): Record<string, string> {
  const told: Record<Field, string> = {
    to_account: plainPhone(entry.to_account.trim()),
    amount: plainAmount(entry.amount),
    point: entry.point,
    remark: entry.remark.trim(),
    transfer_method: entry.transfer_method,
    qr_type: entry.qr_type,
    guard_token: guardOf('wallet'),
  };
  const these = (fields: Field[]) => Object.fromEntries(fields.map((field) => [field, told[field]]));
  return {
    ...these(besides ? [...encrypted, besides] : encrypted),
    [quantity]: told[quantity],
    encrypt: signedCopy(sender, { ...these(encrypted), ...(counted && { amount: Number(told.amount) }) }),
  };
}

/** Whether the service speaks of the payment that it was asked about: of this amount, and of nobody else. */
function isTheSame(quantity: Transfer['quantity'], request: Record<string, string>, check: PaymentCheck) {
  if (readAmount(check[quantity]) !== readAmount(request[quantity])) return false;
  if (isBlank(check.to_account_name) && isBlank(check.to_account)) return false;
  // it may write a number in its own way, such as with stars
  const [wanted, told] = [request.to_account ?? '', check.to_account].map(mobileNumber);
  return !wanted || !told || wanted === told;
}

/** Asks what the service makes of a payment. Nothing when it speaks of another one. */
export async function checkPayment(
  name: TransferName,
  way: Way,
  entry: TransferEntry,
  form: PageKey,
): Promise<Outcome<Payment | undefined>> {
  const transfer: Transfer = transfers[name];
  const request = requestOf(transfer, way, entry);
  const signIn = tokenOf(name);
  const { client, address } = post(name, 'check');
  const outcome = await client.post(address, request, { reader: CheckResponse, multipart: true });
  if (outcome.state !== 'data') return outcome;
  const check = outcome.data.data;
  const goesOn = check && isTheSame(transfer.quantity, request, check);
  return { state: 'data', data: goesOn ? { name, request, check, signIn, form } : undefined };
}

/** Where the payer finds what was paid from this balance. */
export const historyOf = (payment: Payment) => {
  const { sources, history } = transferOf(payment);
  return sources?.find(({ value }) => value === payment.request.transfer_method)?.history ?? history;
};

/**
 * Sends what was checked, unless its sign-in is over: then the payer has to log in first, or has done so, and the
 * payment is on its way back to the form.
 */
function goOn<Answer>({ name, signIn }: Payment, send: () => Promise<Outcome<Answer>>) {
  const token = tokenOf(name);
  if (token === signIn) return send();
  return token ? undefined : Promise.resolve(failed(transfers[name].sender, 'no_login'));
}

/** Has a one-time code sent to the payer's phone. */
export function askForCode(payment: Payment) {
  const { name, request } = payment;
  const { client, address } = post(name, 'code');
  return goOn(payment, () => client.post(address, request, { reader: CodeSentResponse }));
}

/** Moves the money. Whatever is in the answer, a result of 1 says that it has moved. */
export function storePayment(payment: Payment, code: string) {
  const { name, request } = payment;
  const { client, address } = post(name, 'store');
  // the service is used to this word where the check had no such field
  const told = transfers[name].stored.map((field) => [field, request[field] ?? 'null']);
  const form = { ...Object.fromEntries(told), otp_code: code, encrypt: request.encrypt };
  return goOn(payment, () => client.post(address, form));
}

/** By what a payment is known again, whichever form or code it comes from. */
export const subjectOf = ({ name, request }: Payment): Subject => {
  const { sender, fund, quantity }: Transfer = transfers[name];
  return {
    sender,
    about: ['payment', fund, (request.to_account ?? '').replace(/\D/g, ''), request[quantity] ?? ''],
    forADay: true,
  };
};

/** How much goes to whom, in two lines. */
export function summaryOf(t: Translate, { name, request, check }: Payment): string {
  const { quantity } = transfers[name];
  const moved = request[quantity];
  return [
    quantity === 'point' ? countPoints(t, formatAmount(moved), 'point') : formatKyat(t, moved),
    [check.to_account_name, request.to_account].filter((text) => !isBlank(text)).join(', '),
  ].join('\n');
}
