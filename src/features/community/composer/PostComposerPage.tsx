import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { AppState, StyleSheet, TextInput, View, type AppStateStatus } from 'react-native';

import { customer } from '@/core/api/client';
import { path } from '@/core/api/path';
import { useResult } from '@/core/api/useResult';
import { reportError } from '@/core/device/reports';
import { translate, useTexts } from '@/core/i18n/texts';
import type { Close } from '@/core/navigation/pages';
import { useBack } from '@/core/navigation/useBack';
import { sessionExpired } from '@/core/session/login';
import { useKnownProfile } from '@/core/session/profile';
import { isSignedIn } from '@/core/session/session';
import { known } from '@/core/text';
import { Button } from '@/core/ui/Button';
import { confirmLeaving } from '@/core/ui/dialogs/messageDialog';
import { showColoredSnackBar, showErrorStateMessage } from '@/core/ui/dialogs/snackBar';
import { FieldError } from '@/core/ui/forms/FieldFrame';
import { IconButton } from '@/core/ui/Icon';
import { LoadingIndicator } from '@/core/ui/loading/LoadingIndicator';
import { Page } from '@/core/ui/page/Page';
import { radius, spacing, useColors, useFontFamily } from '@/core/ui/theme';
import { SoundPlayer } from '../media/SoundPlayer';
import { PrivacyOptionResponse, type CommunityGroup, type CommunityPost } from '../records';
import { ComposerHead } from './ComposerHead';
import { ComposerTools } from './ComposerTools';
import { dropRecording } from './draftFiles';
import { dropDraft, isOnItsWay, keepDraft, reopen, type Draft, type Writing } from './drafts';
import { objection, photosLeft, useLimits, videosLeft } from './limits';
import { MediaGrid } from './MediaGrid';
import { maySend, sendDraft } from './sendDraft';
import { useVoice } from './useVoice';
import { begin, contentOf, forEverybody } from './writing';

const LONGEST = 60_000;

type Props = {
  /** The one that is changed; a new one is written without it. */
  post?: CommunityPost;
  group?: CommunityGroup;
  /** One that was written before, and did not get to the service. */
  draft?: Draft;
  close: Close<boolean>;
};

/** Writes a new post or changes one. It goes on its way when this page has closed. */
export default function PostComposerPage({ post, group, draft, close }: Props) {
  const t = useTexts();
  const [start, setStart] = useState(() => (draft ? undefined : begin(post, group)));
  const giveUp = useEffectEvent((error: unknown) => {
    reportError(error);
    showColoredSnackBar(translate('something_wrong'), 'danger');
    close();
  });
  useEffect(() => {
    if (draft) reopen(draft).then(setStart, (error: unknown) => giveUp(error));
  }, [draft]);
  return start ? (
    <Composer start={start} close={close} />
  ) : (
    <Page title={t('create_post')}>
      <LoadingIndicator />
    </Page>
  );
}

function Composer({ start, close }: { start: Writing; close: Close<boolean> }) {
  const t = useTexts();
  const colors = useColors();
  const fontFamily = useFontFamily();
  const profile = useKnownProfile('customer');
  const limits = useLimits();
  const [writing, setWriting] = useState(start);
  const [isBusy, setIsBusy] = useState(false);
  const change = (changes: Partial<Writing>) => setWriting((now) => ({ ...now, ...changes }));
  const { group, draft } = writing;
  const isNew = !writing.post;

  const isOffered = isNew && !group && !writing.privacy;
  const { result: offered } = useResult(
    customer,
    isOffered ? path`community-post/privacy-lists` : undefined,
    PrivacyOptionResponse,
  );
  // the list may come late: it never changes what the writer has chosen
  const first = offered.state === 'data' ? offered.data.data[0] : undefined;
  const privacy = writing.privacy ?? (first ? { value: known(first.value), label: known(first.label) } : forEverybody);

  // whoever signs in next is not the writer
  const [writer, setWriter] = useState(profile?.uuid);
  if (!writer && profile?.uuid) setWriter(profile.uuid);

  /** What lies on the phone of it: when the app goes to the back, a phone that is short of memory may end it there. */
  const kept = useRef(Promise.resolve(draft));
  const keep = () => {
    const before = kept.current;
    const copy = before.then((known) =>
      keepDraft({ ...writing, draft: known, privacy: group ? undefined : privacy }, writer ?? ''),
    );
    kept.current = copy.catch(() => before);
    return copy;
  };
  const dropCopy = async () => {
    const copy = await kept.current;
    if (copy && !draft && !isOnItsWay(copy.id)) dropDraft(copy.id);
  };
  /** A draft has a copy of its own, which may still be made. */
  const dropClip = () => {
    const { clip } = writing;
    if (clip && !clip.kept) void kept.current.then(() => dropRecording(clip));
  };

  const oldClip = writing.removedClip ? undefined : writing.post?.audio;
  const clip = oldClip?.audio_path ?? writing.clip?.uri;
  const voice = useVoice(limits.clip, (recorded) => change({ clip: recorded }));
  const removeClip = () => {
    if (oldClip) return change({ removedClip: oldClip.id });
    dropClip();
    change({ clip: undefined });
  };

  /** Nothing is left to be kept: it has been sent, or its writer does not want it. */
  const isDone = useRef(false);
  const isUnsent = contentOf(writing) !== contentOf(start);
  useBack(isUnsent && !isBusy, (leave) => {
    void confirmLeaving(translate('leave_post_question')).then((agreed) => {
      if (!agreed) return;
      isDone.current = true;
      void dropCopy();
      leave();
    });
  });
  const isOthers = writer !== undefined && profile !== undefined && profile.uuid !== writer;
  const leaveToWriter = useEffectEvent(() => close());
  useEffect(() => {
    if (isOthers) leaveToWriter();
  }, [isOthers]);
  const keepUnsent = useEffectEvent(() => {
    if (isDone.current) return;
    if (isUnsent && writer) keep().catch(reportError);
    else void dropCopy();
  });
  const leftWith = useRef(contentOf(start));
  const appLeft = useEffectEvent((state: AppStateStatus) => {
    const content = contentOf(writing);
    // a draft that is being changed stays as it was until then; films are not copied once more for nothing
    if (state !== 'background' || draft || content === leftWith.current) return;
    leftWith.current = content;
    keepUnsent();
  });
  const end = useEffectEvent(() => {
    keepUnsent();
    dropClip();
  });
  useEffect(() => {
    const app = AppState.addEventListener('change', (state) => appLeft(state));
    return () => {
      app.remove();
      // an expired sign-in or a link takes the page away without asking
      end();
    };
  }, []);

  const isPressed = useRef(false);
  const submit = async () => {
    const fault = objection(writing, limits);
    if (fault) return showColoredSnackBar(t(fault), 'danger');
    // the page goes, and what was written is kept
    if (!isSignedIn()) return void sessionExpired('customer');
    if (!writer || profile?.uuid !== writer) return showErrorStateMessage('no_login');
    // from the feed, which a link has opened above this page
    if (draft && isOnItsWay(draft.id)) return showColoredSnackBar(t('post_uploading'));
    // a second press may come before the page has been drawn again
    if (isPressed.current) return;
    isPressed.current = true;
    setIsBusy(true);
    isDone.current = await maySend(await kept.current);
    const copy = isDone.current
      ? await keep().catch((error: unknown) => {
          reportError(error);
          showColoredSnackBar(translate('something_wrong'), 'danger');
        })
      : undefined;
    if (copy) {
      sendDraft(copy.id);
      return close(true);
    }
    isDone.current = false;
    isPressed.current = false;
    setIsBusy(false);
  };

  return (
    <Page
      title={t(isNew ? 'create_post' : 'update_post')}
      foot={
        <View style={styles.foot}>
          <ComposerTools
            hasClip={!!clip}
            voice={voice}
            onPhotos={(photos) => setWriting((now) => ({ ...now, photos: [...now.photos, ...photos] }))}
            onVideos={(videos) => setWriting((now) => ({ ...now, videos: [...now.videos, ...videos] }))}
          />
          <Button
            label={t(isNew ? 'upload' : 'update_post')}
            // else the post would go without what is being said
            disabled={voice.left !== undefined}
            busy={isBusy}
            onPress={() => void submit()}
          />
        </View>
      }
    >
      <View style={styles.body}>
        <ComposerHead profile={profile} writing={writing} privacy={privacy} onChange={change} />
        <FieldError error={draft?.failure} />
        <TextInput
          accessibilityLabel={t('write_post')}
          placeholder={t('write_post')}
          placeholderTextColor={colors.quiet}
          value={writing.description}
          onChangeText={(description) => change({ description })}
          multiline
          maxLength={LONGEST}
          style={[styles.text, growing, { color: colors.text, fontFamily }]}
        />
        <MediaGrid
          kind="video"
          present={videosLeft(writing)}
          chosen={writing.videos}
          most={limits.videos}
          largest={limits.videoSize}
          onRemovePresent={(id) => change({ removedVideos: [...writing.removedVideos, id] })}
          onRemove={(video) => change({ videos: writing.videos.filter((other) => other !== video) })}
        />
        <MediaGrid
          kind="photo"
          present={photosLeft(writing)}
          chosen={writing.photos}
          most={limits.photos}
          largest={limits.photoSize}
          onRemovePresent={(id) => change({ removedPhotos: [...writing.removedPhotos, id] })}
          onRemove={(photo) => change({ photos: writing.photos.filter((other) => other !== photo) })}
        />
        {clip && (
          <View style={[styles.clip, { borderColor: colors.line }]}>
            <View style={styles.player}>
              <SoundPlayer address={clip} />
            </View>
            <IconButton name="delete" color="danger" label={t('delete')} onPress={removeClip} />
          </View>
        )}
      </View>
    </Page>
  );
}

// a phone's fields grow by themselves, a browser's only when they are told
const growing: object = { fieldSizing: 'content' };

const styles = StyleSheet.create({
  body: { gap: spacing.medium },
  // Myanmar letters need tall lines
  text: {
    minHeight: 90,
    fontSize: 17,
    lineHeight: 29,
    textAlignVertical: 'top',
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
  clip: {
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: radius.card,
    paddingLeft: spacing.small,
    // below its line the player writes the time
    paddingVertical: spacing.small,
  },
  player: { flex: 1 },
  foot: { gap: spacing.small },
});
