import type { ComponentProps } from 'react';
import { path, type Path } from '@/core/api/path';
import { useTexts, type TextKey } from '@/core/i18n/texts';
import { Button } from '@/core/ui/Button';
import { showMessageDialog } from '@/core/ui/dialogs/messageDialog';
import { useSubmit } from '@/core/ui/forms/useSubmit';
import { change } from '../changing';
import { FriendRequestResponse } from '../records';
import { friendships, type Friendship } from '../store';

type Action = {
  /** By which the service offers it. */
  flag: Exclude<keyof Friendship, 'customer_id' | 'customer_type'>;
  label: TextKey;
  path: Path;
  look?: Pick<ComponentProps<typeof Button>, 'look' | 'color'>;
  /** Asked before it is done. */
  question?: TextKey;
};

const actions: Action[] = [
  { flag: 'confirm_friend', label: 'fri_confirm', path: path`community-post/friends/accept` },
  {
    flag: 'reject_friend',
    label: 'reject',
    path: path`community-post/friends/reject/request`,
    look: { look: 'outlined', color: 'quiet' },
  },
  { flag: 'add_friend', label: 'add_friend', path: path`community-post/friends/add` },
  {
    flag: 'unfriend',
    label: 'un_friend',
    path: path`community-post/friends/unfriend`,
    look: { look: 'outlined', color: 'danger' },
    question: 'want_unfriend',
  },
  {
    flag: 'cancel_request',
    label: 'cancel_request',
    path: path`community-post/friends/cancel/request`,
    look: { look: 'outlined', color: 'warning' },
  },
];

const send = ({ path }: Action, { customer_id: id, customer_type: type }: Friendship) =>
  change<Friendship>(friendships, path, { friend_id: id, type }, FriendRequestResponse);

type Props = {
  friend: Friendship;
  /** Asks the service anew, where it has refused: something may have changed meanwhile. */
  refresh: () => void;
  onDone?: () => void;
};

/** What the reader can do about the friendship with somebody. */
export function FriendActions({ friend: given, ...after }: Props) {
  const friend = friendships.useNewest(given);
  return actions
    .filter(({ flag }) => friend[flag])
    .map((action) => (
      // a list gives the place of one person to another
      <ActionButton key={`${friendships.id(friend)} ${action.flag}`} action={action} friend={friend} {...after} />
    ));
}

function ActionButton({ action, friend, refresh, onDone }: Props & { action: Action }) {
  const t = useTexts();
  const { label, look, question } = action;
  const { busy, submit } = useSubmit<unknown>({ onSuccess: () => onDone?.(), onFailure: refresh });
  const press = async () => {
    const isWanted =
      !question ||
      (await showMessageDialog({
        title: t('warning'),
        icon: 'warning',
        color: 'warning',
        message: t(question),
        choices: [
          { label: t('cancel'), value: false, look: 'outlined' },
          { label: t(label), value: true },
        ],
      }));
    if (isWanted) await submit(() => send(action, friend));
  };
  return <Button label={t(label)} {...look} busy={busy} onPress={press} />;
}
