import { path, type Path } from '@/core/api/path';
import type { Transfer } from './transfers';

type Owner = 'customer' | 'agent';

type PayerSettings = {
  /** Where a payer goes on when there is nothing more to see of a payment. */
  home: 'WalletHomePage' | 'AgentHomePage';
  /** Below which the service tells whose account a number is. */
  path: Path;
  /** What "encrypt" calls the token that signs it. */
  guardField: 'guard_token' | 'agent_guard_token';
  /** What the payer is, where the form for a number says so of both sides. */
  kind?: Owner;
  /** Whose a code is that names neither kind of owner. */
  otherCodes?: Owner;
  /** Somebody who pays in shows that code to an agent. */
  readsCashInCodes?: true;
  /** Said of the wrong owner's code, by whose was wanted. English in every language, as what follows. */
  wrongCode: Record<Owner, string>;
  /** Said of no such code: where it was to fill in a number, and where it was to be paid. */
  unreadable: { asNumber: string; toPay: string };
  /** The number that was there stays then. */
  keepsNumber?: true;
};

/** Who can pay. What tells them apart stands here and nowhere else. */
export const payers: Record<'wallet' | 'agent', PayerSettings> = {
  wallet: {
    home: 'WalletHomePage',
    path: path`gift`,
    guardField: 'guard_token',
    wrongCode: {
      customer: 'You cannot transfer to agent account.',
      agent: "This is not agent's QR code.",
    },
    unreadable: { asNumber: 'Invalid Data!', toPay: 'Invalid QR Code' },
  },
  agent: {
    home: 'AgentHomePage',
    path: path`agent-portal`,
    guardField: 'agent_guard_token',
    kind: 'agent',
    otherCodes: 'agent',
    readsCashInCodes: true,
    wrongCode: {
      customer: 'You cannot transfer to agent account.',
      agent: 'You cannot transfer to user account.',
    },
    unreadable: { asNumber: 'Invalid QR Code', toPay: 'Invalid Qrcode' },
    keepsNumber: true,
  },
};

const lookUps = { customer: path`to-account-customer`, agent: path`to-account-agent` } satisfies Record<Owner, Path>;

/** Where the service tells whose account a number is. */
export const accountAddress = ({ sender, to }: Transfer, phone: string) =>
  path`${payers[sender].path}/${lookUps[to]}?phone=${phone}`;
