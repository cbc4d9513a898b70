import { path } from '@/core/api/path';
import { share } from '@/core/device/share';
import { useTexts } from '@/core/i18n/texts';
import { pushPage } from '@/core/navigation/navigation';
import { known } from '@/core/text';
import { choose } from '@/core/ui/dialogs/choose';
import { copyText } from '@/core/ui/dialogs/copyText';
import { confirmDeletion } from '@/core/ui/dialogs/messageDialog';
import { showColoredSnackBar } from '@/core/ui/dialogs/snackBar';
import { useSubmit } from '@/core/ui/forms/useSubmit';
import { IconButton } from '@/core/ui/Icon';
import type { IconName } from '@/core/ui/icons';
import { deleteFrom } from '../changing';
import { findChangeOf, isOnItsWay } from '../composer/drafts';
import type { CommunityPost } from '../records';
import { posts } from '../store';

type Action = { icon: IconName; label: string; run: () => unknown };

const deletion = (id = '') => path`community-post/delete/${id}`;
const sharePost = async ({ share_url: address }: CommunityPost) => {
  // some browsers cannot share
  if (!(await share(known(address)))) await copyText(known(address));
};

/** What can be done with a post as a whole. */
export function PostMenuButton({ post }: { post: CommunityPost }) {
  const t = useTexts();
  const { submit } = useSubmit({ onSuccess: () => undefined, blocking: true });
  const remove = async () => {
    if (await confirmDeletion()) await submit(() => deleteFrom(posts, post, deletion(post.id)));
  };
  const edit = () => {
    const draft = findChangeOf(post);
    if (draft && isOnItsWay(draft.id)) return showColoredSnackBar(t('post_uploading'));
    return pushPage('PostComposerPage', draft ? { draft } : { post });
  };
  const open = async () => {
    const actions: Action[] = [{ icon: 'share', label: t('share'), run: () => sharePost(post) }];
    if (post.edit_status) actions.unshift({ icon: 'edit', label: t('edit'), run: edit });
    if (post.delete_status) actions.unshift({ icon: 'delete', label: t('delete'), run: remove });
    const action = await choose({
      title: t('menu'),
      items: actions,
      label: ({ label }) => label,
      icon: ({ icon }) => icon,
    });
    await action?.run();
  };
  return <IconButton name="more" color="quiet" label={t('menu')} onPress={open} />;
}
