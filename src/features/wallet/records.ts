import { answer, listOf, optional, pageOf, record, text, textForm, type RecordOf } from '@/core/api/record';

const ManualSection = record({ title: text, content: listOf(record({ img: text, desc1: text, desc2: text })) });
/** The service's instructions for paying in and taking out cash at an agent's. */
export const UserManual = record({
  cashin_with_agent: optional(ManualSection),
  cashout_with_agent: optional(ManualSection),
});
export type UserManual = RecordOf<typeof UserManual>;
export const UserManualResponse = answer(optional(UserManual));

/** An agent, who takes and hands out cash. */
export const WalletAgent = record({
  name: text,
  email: text,
  phone: text,
  city: text,
  address: text,
  latitude: textForm,
  longitude: textForm,
  profile: text,
});
export type WalletAgent = RecordOf<typeof WalletAgent>;
export const AgentPageResponse = pageOf(WalletAgent);
