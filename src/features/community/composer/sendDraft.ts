import { customer, type Form } from '@/core/api/client';
import { path } from '@/core/api/path';
import { failed, type Outcome } from '@/core/api/result';
import { reportError } from '@/core/device/reports';
import { translate } from '@/core/i18n/texts';
import { pushPage } from '@/core/navigation/navigation';
import { isSentAgain } from '@/core/page/useSubmit';
import { knownProfile } from '@/core/session/profile';
import { endSignIn, whenPersonLeaves } from '@/core/session/session';
import { expectAnswer } from '@/core/session/unanswered';
import { errorText, showFloatingSnackBar } from '@/core/ui/dialogs/snackBar';
import { isMissing, refreshGroup, refreshPost } from '../changing';
import {
  alikeBefore,
  changeDraft,
  dropDraft,
  fileOf,
  findDraft,
  isOnItsWay,
  mayBeThere,
  subjectOf,
  useDrafts,
  type Draft,
  type KeptFile,
} from './drafts';
import { useUploads } from './uploads';
import { hostVideo } from './videoHost';

/** How much of the whole the videos are. */
const VIDEOS = 0.8;
/** How long a notice stands about something that went on in the background. */
const SECONDS = 4;

const showProgress = (progress: number | undefined, signal?: AbortSignal) => {
  // a phone may still tell of one that has been stopped
  if (!signal?.aborted) useUploads.setState({ progress });
};

class FileGone extends Error {}

/** Without one of its files a post goes only when its writer says so. */
async function fileFor(draft: Draft, kept: KeptFile) {
  const file = await fileOf(draft, kept);
  if (!file) throw new FileGone();
  return file;
}

/** Brings those videos to their host that are not there yet. True when all are. */
async function hostVideos(draft: Draft, signal: AbortSignal): Promise<boolean> {
  const done: number[] = draft.videos.map(({ hosted }) => (hosted ? 1 : 0));
  const upload = async (video: KeptFile, index: number) => {
    if (video.hosted) return true;
    const hosted = await hostVideo(await fileFor(draft, video), {
      // tells no more of a post for friends than whose it is
      description: draft.writer,
      signal,
      onProgress: (fraction) => {
        done[index] = fraction;
        showProgress((VIDEOS * done.reduce((sum, part) => sum + part, 0)) / done.length, signal);
      },
    });
    // at once: it must not be sent a second time, whatever becomes of the others
    changeDraft(draft.id, ({ videos }) => ({
      videos: videos.map((one) => (one.place === video.place ? { ...one, hosted } : one)),
    }));
    return hosted !== undefined;
  };
  return (await Promise.all(draft.videos.map(upload))).every(Boolean);
}

/** Sends one draft with all that belongs to it. Ends with nothing when a video did not get to its host. */
async function send(before: Draft, signal: AbortSignal): Promise<Outcome<{ message: string }> | undefined> {
  if (!(await hostVideos(before, signal)) || signal.aborted) return undefined;
  const draft = findDraft(before.id) ?? before;
  const { id, post, group, videos, photos, clip } = draft;
  const call = post ? path`community-post/update/${post.id ?? ''}` : path`community-post/store`;
  const fields: Form = {
    description: draft.description,
    privacy: group ? undefined : draft.privacy?.value,
    group_id: group?.id,
    category_id: knownProfile('customer')?.is_post_category_admin ? (draft.category?.value ?? '') : undefined,
  };

  // the service takes one video out at a time; the last of them goes with the rest
  const removed = [...draft.removedVideos];
  while (removed.length > 1) {
    const outcome = await customer.post(call, { ...fields, deletevideos: removed[0] }, { multipart: true, signal });
    // without an answer it can be sent once more: a video goes only once
    if (outcome.state !== 'data') return outcome.state === 'error' ? { ...outcome, outcomeUnknown: false } : outcome;
    const gone = removed.shift();
    changeDraft(id, (now) => ({
      removedVideos: [...removed],
      post: now.post && { ...now.post, videos: now.post.videos.filter((video) => video.id !== gone) },
    }));
  }

  const start = videos.length > 0 ? VIDEOS : 0;
  const form: Form = {
    ...fields,
    deleteaudio: draft.removedClip,
    audio: clip && (await fileFor(draft, clip)),
    deletevideos: removed[0],
    deletephotos: draft.removedPhotos.join(',') || undefined,
    'photos[]': await Promise.all(photos.map((photo) => fileFor(draft, photo))),
    'videos[]': videos.flatMap(({ hosted }) => hosted ?? []),
  };
  if (signal.aborted) return undefined;
  const answered = expectAnswer(subjectOf(draft));
  const outcome = await customer.post(call, form, {
    multipart: true,
    signal,
    onProgress: (fraction) => showProgress(start + (1 - start) * fraction, signal),
  });
  answered(outcome);
  return outcome;
}

/** Why a draft was not sent, for its writer. */
function reasonOf(outcome: Exclude<Awaited<ReturnType<typeof send>>, { state: 'data' }>, stopped: boolean): string {
  if (outcome?.state === 'refused') return outcome.message || translate('something_wrong');
  if (outcome?.outcomeUnknown) return translate('outcome_unknown');
  if (stopped) return translate('upload_stopped');
  if (!outcome) return translate('video_not_uploaded');
  if (outcome.error === 'no_login') return translate('post_needs_login');
  const { audio, description, videos, photos, ...others } = outcome.fields;
  const said = [audio, description, videos, photos, ...Object.values(others)].flatMap(
    (messages) => messages?.[0] ?? [],
  );
  return said.join('\n') || errorText(outcome.error);
}

/** What a draft was meant for and has gone meanwhile, as its writer is told. */
async function whatHasGone({ post, group }: Draft): Promise<string | undefined> {
  if (post?.id && isMissing(await refreshPost(post.id))) return translate('post_gone');
  if (group && isMissing(await refreshGroup(group.id))) return translate('group_gone');
  return undefined;
}

let running: AbortController | undefined;

/** Sends what waits, one after the other. */
async function sendNext(): Promise<void> {
  const [id] = useDrafts.getState().queue;
  const draft = id && findDraft(id);
  if (!draft) return;
  const run = new AbortController();
  running = run;
  showProgress(0);
  const outcome = await send(draft, run.signal).catch((error: unknown) => {
    if (error instanceof FileGone)
      return failed('customer', 'not_found', { fields: { file: [translate('file_gone')] } });
    reportError(error);
    return failed('customer', 'unknown_err');
  });
  const stopped = run.signal.aborted;
  // a refusal may mean that there is nothing left to change, or to post in
  const mayBeTooLate = outcome && (outcome.state === 'refused' || isMissing(outcome));
  // the next one waits for that: whoever sends it meanwhile would begin a second round
  const gone = mayBeTooLate ? await whatHasGone(draft) : undefined;
  // its writer has been signed out
  if (running !== run) return;
  running = undefined;
  showProgress(undefined);
  useDrafts.setState(({ queue }) => ({ queue: queue.slice(1) }));
  if (outcome?.state === 'data') {
    dropDraft(id);
    showFloatingSnackBar(outcome.data.message, 'success', SECONDS);
    if (draft.post?.id) void refreshPost(draft.post.id);
    else useUploads.setState(({ done }) => ({ done: done + 1 }));
  } else {
    const failure = gone ?? reasonOf(outcome, stopped);
    changeDraft(id, () => ({ failure, isTooLate: gone !== undefined }));
    if (outcome?.state === 'error' && outcome.error === 'no_login') {
      endSignIn('customer');
      // those that wait would fail, too
      const { queue } = useDrafts.getState();
      queue.forEach((waiting) => changeDraft(waiting, () => ({ failure })));
      return useDrafts.setState({ queue: [] });
    }
    if (!stopped || mayBeThere(draft)) showFloatingSnackBar(failure, 'danger', SECONDS);
  }
  return sendNext();
}

/** Sends a draft as soon as those before it are done. */
export function sendDraft(id: string) {
  const { queue } = useDrafts.getState();
  // somebody else may have signed in while its files were being copied
  if (isOnItsWay(id) || findDraft(id)?.writer !== knownProfile('customer')?.uuid) return;
  changeDraft(id, (draft) => ({ failure: undefined, alike: alikeBefore(draft) }));
  useDrafts.setState({ queue: [...queue, id] });
  if (queue.length === 0) void sendNext();
}

/** Ends an upload, or its waiting; the draft stays. */
export function stopSending(id: string) {
  // it may have ended while the button was being pressed
  if (!isOnItsWay(id)) return;
  const { queue } = useDrafts.getState();
  if (id === queue[0]) return running?.abort();
  useDrafts.setState({ queue: queue.filter((other) => other !== id) });
  changeDraft(id, () => ({ failure: translate('upload_stopped') }));
}

// what is on its way would go on in the name of the next one who signs in
whenPersonLeaves((sender) => {
  if (sender !== 'customer') return;
  const run = running;
  running = undefined;
  run?.abort();
  showProgress(undefined);
  useDrafts.setState({ queue: [] });
});

export const lookForPost = () => void pushPage('CommunityPageScreen');

/** Asks before something is sent that may have got there already. True when it is to be sent. */
export const maySend = async (draft: Draft | undefined) =>
  !draft ||
  (!mayBeThere(draft) && findDraft(draft.id) !== undefined) ||
  isSentAgain({ what: draft.description, whereToLook: lookForPost });
