import { pageOf, record, text, textForm, type RecordOf } from '@/core/api/record';

/** A row of the customer's, the wallet's and the agent's notification list. */
export const PortalNotification = record({
  id: textForm,
  typeable: textForm,
  typeable_id: textForm,
  title: text,
  description: text,
  link: text,
  read_at: text,
  created_at: text,
  ago: text,
});
export type PortalNotification = RecordOf<typeof PortalNotification>;
export const PortalNotificationPage = pageOf(PortalNotification);
