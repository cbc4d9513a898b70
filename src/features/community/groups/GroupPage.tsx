import { StyleSheet, View } from 'react-native';

import { customer } from '@/core/api/client';
import { path } from '@/core/api/path';
import { useResult, type Reload } from '@/core/api/useResult';
import type { Close } from '@/core/navigation/pages';
import { known } from '@/core/text';
import { Icon } from '@/core/ui/Icon';
import { ApiStateView } from '@/core/ui/loading/statusViews';
import { Page } from '@/core/ui/page/Page';
import { Text } from '@/core/ui/Text';
import { spacing } from '@/core/ui/theme';
import { CollapsingPage } from '../CollapsingPage';
import { useWhenPosted } from '../composer/uploads';
import { PostCard } from '../post/PostCard';
import { CommunityPostPage, GroupDetailResponse, type CommunityGroup } from '../records';
import { groups, posts } from '../store';
import { useCommunityList } from '../useCommunityList';
import { GroupHead } from './GroupHead';
import { pictureOf } from './groupTexts';
import { useGroup } from './useGroup';

const groupAddress = (id: string) => path`community-post/groups/detail/${id}`;

export default function GroupPage({ groupId, close }: { groupId: string; close: Close }) {
  const { result, reload } = useResult(customer, groupAddress(groupId), GroupDetailResponse, {
    keepFresh: true,
    onAnswer: ({ data }, askedAt) => groups.keep([data], askedAt),
  });
  // who comes from a list need not wait
  const listed = groups.useKnown(groupId);
  const isGone = groups.useIsGone(groupId);
  const group = result.state === 'data' ? result.data.data : result.state === 'loading' && !isGone && listed;
  if (group) return <Content group={group} reload={reload} close={close} />;
  return (
    <Page title="">
      <ApiStateView result={result} retry={reload}>
        {() => null}
      </ApiStateView>
    </Page>
  );
}

type Props = { group: CommunityGroup; reload: Reload; close: Close };

function Content({ group: given, reload, close }: Props) {
  const group = useGroup(given, close);
  return group.show_group ? (
    <GroupPosts group={group} reload={reload} />
  ) : (
    <Page title="" padded={false} onRefresh={() => reload({ quietly: true })}>
      <GroupHead group={group} />
      <View style={styles.locked}>
        <Icon name="lock" size={26} color="quiet" />
        <Text center>{known(group.description)}</Text>
      </View>
    </Page>
  );
}

function GroupPosts({ group, reload }: Pick<Props, 'group' | 'reload'>) {
  const list = useCommunityList(posts, path`community-post/list`, CommunityPostPage, {
    query: { group_id: group.id },
    keepFresh: true,
  });
  useWhenPosted(() => void list.refresh({ quietly: true }));
  const refresh: Reload = async (how) => {
    const [failure] = await Promise.all([list.refresh(how), reload({ quietly: true })]);
    return failure;
  };
  return (
    <CollapsingPage
      title={known(group.name)}
      picture={pictureOf(group)}
      head={<GroupHead group={group} />}
      list={{ ...list, refresh }}
      renderItem={(post) => <PostCard post={post} inGroup />}
    />
  );
}

const styles = StyleSheet.create({
  locked: { alignItems: 'center', gap: spacing.medium, padding: spacing.huge },
});
