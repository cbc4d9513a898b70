import { useEffect } from 'react';

import { closePage, isOpen, replacePage, replaceWay, type PageKey } from '@/core/navigation/navigation';
import { usePageKey } from '@/core/navigation/usePageKey';
import { useToken } from '@/core/session/session';
import { isBlank } from '@/core/text';
import { payers } from './payers';
import { transferOf, type Payment } from './payment';

/**
 * For a page that goes on with a payment: what was checked is signed with the tokens of then. After a new sign-in the
 * page gives way to the filled form, and the payment is checked anew.
 */
export function useChecked(payment: Payment) {
  const page = usePageKey();
  const token = useToken(transferOf(payment).sender);
  const isOver = token !== undefined && token !== payment.signIn;
  useEffect(() => {
    if (isOver) closePage(page);
  }, [isOver, page]);
}

/** The money has moved: nothing that could move it once more stays behind. */
export function leaveRoad(page: PageKey, payment: Payment, id: string) {
  closePage(payment.form);
  // another page may have taken the place of all
  if (!isOpen(page)) return;
  const { sender, detail } = transferOf(payment);
  if (isBlank(id)) void replaceWay(page, payers[sender].home);
  else void replacePage(page, detail, { id, afterTransfer: true });
}
