import type { Failure } from '@/core/api/result';
import { translate } from '@/core/i18n/texts';
import { pushPage } from '@/core/navigation/navigation';
import { isSentAgain } from '@/core/page/useSubmit';
import { signInMissingTold } from '@/core/session/login';
import { knownProfile } from '@/core/session/profile';
import { endSignIn, whenPersonLeaves } from '@/core/session/session';
import { failureText } from '@/core/session/tellFailure';
import { timeNow } from '@/core/timeNow';
import { showColoredSnackBar } from '@/core/ui/dialogs/snackBar';
import { isMissing, refreshGroup, refreshPost } from '../changing';
import { posts } from '../store';
import { changeDraft, dropDraft, findDraft, isOnItsWay, mayBeThere, useDrafts, type Draft } from './drafts';
import { storePost } from './storePost';
import { useUploads } from './uploads';

/*
 * The way of a post to the service. From the moment in which it is sent, a post is a draft; this file leads it on:
 *
 *   waiting      it stands in the queue, behind others                 drafts.ts
 *   on its way   it is the first there; how far it is: uploads.ts      drafts.ts
 *   kept         it is in no queue; `failure` says what kept it back   drafts.ts
 *   unsure       kept, and the service may have it all the same        core/session/unanswered.ts
 *   too late     kept, and its post or group has been deleted          store.ts
 *   arrived      there is no draft any more
 *
 * Once the app has ended, what was waiting or on its way is kept, too; and a post that is too late finds that out anew.
 */

/** How long a notice stands about something that went on in the background. */
const SECONDS = 4;

const showProgress = (progress?: number) => useUploads.setState({ progress });

/** Why a draft was not sent, for its writer. */
function reasonOf(outcome: Failure | undefined, stopped: boolean): string {
  if (outcome?.state === 'refused') return failureText(outcome);
  if (outcome?.outcomeUnknown) return translate('outcome_unknown');
  if (stopped) return translate('upload_stopped');
  if (!outcome) return translate('video_not_uploaded');
  const { audio, description, videos, photos, ...others } = outcome.fields;
  const said = [audio, description, videos, photos, ...Object.values(others)].flatMap(
    (messages) => messages?.[0] ?? [],
  );
  return said.join('\n') || failureText(outcome);
}

/** What a draft was meant for and has gone meanwhile, as its writer is told. */
async function whatHasGone({ post, group }: Draft): Promise<string | undefined> {
  if (post?.id && isMissing(await refreshPost(post.id))) return translate('post_gone');
  if (group && isMissing(await refreshGroup(group.id))) return translate('group_gone');
  return undefined;
}

/** Sends what waits, one after the other. */
async function sendNext(): Promise<void> {
  const [first] = useDrafts.getState().queue;
  const draft = first && findDraft(first.id);
  if (!draft) return;
  const { id, run } = first;
  const { signal } = run;
  showProgress(0);
  const outcome = await storePost(draft, {
    signal,
    // a phone may still tell of one that has been stopped
    onProgress: (fraction) => signal.aborted || showProgress(fraction),
  });
  const stopped = signal.aborted;
  // a refusal may mean that there is nothing left to change, or to post in
  const mayBeTooLate = outcome && (outcome.state === 'refused' || isMissing(outcome));
  // the next one waits for that: whoever sends it meanwhile would begin a second round
  const gone = mayBeTooLate ? await whatHasGone(draft) : undefined;
  // its writer has been signed out
  if (useDrafts.getState().queue[0] !== first) return;
  showProgress();
  useDrafts.setState(({ queue }) => ({ queue: queue.slice(1) }));
  if (outcome?.state === 'data') {
    dropDraft(id);
    showColoredSnackBar(outcome.data.message, 'success', SECONDS);
    if (draft.post?.id) {
      // what comes next may fail, and whoever changes it once more begins with what is shown
      posts.amend(draft.post.id, { description: draft.description }, timeNow());
      void refreshPost(draft.post.id);
    } else useUploads.setState(({ done }) => ({ done: done + 1 }));
  } else if (outcome?.state === 'error' && outcome.error === 'no_login') {
    endSignIn('customer');
    showColoredSnackBar(translate('post_needs_login'), 'danger', SECONDS);
    signInMissingTold();
    // those that wait would fail, too
    return useDrafts.setState({ queue: [] });
  } else {
    const failure = gone ?? reasonOf(outcome, stopped);
    changeDraft(id, () => ({ failure }));
    if (!stopped || mayBeThere(draft)) showColoredSnackBar(failure, 'danger', SECONDS);
  }
  return sendNext();
}

/** Sends a draft as soon as those before it are done. */
export function sendDraft(id: string) {
  const { queue } = useDrafts.getState();
  // somebody else may have signed in while its files were being copied
  if (isOnItsWay(id) || findDraft(id)?.writer !== knownProfile('customer')?.uuid) return;
  changeDraft(id, () => ({ failure: undefined }));
  useDrafts.setState({ queue: [...queue, { id, run: new AbortController() }] });
  if (queue.length === 0) void sendNext();
}

/** Ends an upload, or its waiting; the draft stays. */
export function stopSending(id: string) {
  // it may have ended while the button was being pressed
  if (!isOnItsWay(id)) return;
  const { queue } = useDrafts.getState();
  const [first] = queue;
  if (first?.id === id) return first.run.abort();
  useDrafts.setState({ queue: queue.filter((other) => other.id !== id) });
  changeDraft(id, () => ({ failure: translate('upload_stopped') }));
}

// what is on its way would go on in the name of the next one who signs in
whenPersonLeaves((sender) => {
  if (sender !== 'customer') return;
  const [first] = useDrafts.getState().queue;
  useDrafts.setState({ queue: [] });
  first?.run.abort();
  showProgress();
});

export const lookForPost = () => void pushPage('CommunityPageScreen');

/** Asks before something is sent that may have got there already. True when it is to be sent. */
export const maySend = async (draft: Draft | undefined) =>
  !draft ||
  (!mayBeThere(draft) && findDraft(draft.id) !== undefined) ||
  isSentAgain({ what: draft.description, whereToLook: lookForPost });
