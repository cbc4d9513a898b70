import { path, type Path } from '@/core/api/path';

type Owner = 'customer' | 'agent';

type Payer = {
  /** Where a payer goes on when there is nothing more to see of a payment. */
  home: 'WalletHomePage' | 'AgentHomePage';
  /** Below which the service tells whose account a number is. */
  path: Path;
  /** What "encrypt" calls the token that signs it. */
  guardField: 'guard_token' | 'agent_guard_token';
  /** Whose a code is that names neither kind of owner. */
  otherCodes?: Owner;
  /** Somebody who pays in shows that code to an agent. */
  readsCashInCodes?: true;
  /** Said where a code was read to enter a number: of the wrong owner's, by whose was wanted, and of none at all. English in every language. */
  wrongCode: Record<Owner | 'unreadable', string>;
  /** Said where a code was read to pay; English in every language. */
  unreadableToPay: string;
};

/** Who can pay. What tells them apart stands here and nowhere else. */
export const payers: Record<'wallet' | 'agent', Payer> = {
  wallet: {
    home: 'WalletHomePage',
    path: path`gift`,
    guardField: 'guard_token',
    wrongCode: {
      customer: 'You cannot transfer to agent account.',
      agent: "This is not agent's QR code.",
      unreadable: 'Invalid Data!',
    },
    unreadableToPay: 'Invalid QR Code',
  },
  agent: {
    home: 'AgentHomePage',
    path: path`agent-portal`,
    guardField: 'agent_guard_token',
    otherCodes: 'agent',
    readsCashInCodes: true,
    wrongCode: {
      customer: 'You cannot transfer to agent account.',
      agent: 'You cannot transfer to user account.',
      unreadable: 'Invalid QR Code',
    },
    unreadableToPay: 'Invalid Qrcode',
  },
};
