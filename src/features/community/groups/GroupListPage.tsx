import { useEffect, useState, type ComponentType } from 'react';
import { StyleSheet } from 'react-native';

import { path } from '@/core/api/path';
import { useTexts, type TextKey } from '@/core/i18n/texts';
import { settle } from '@/core/session/unanswered';
import { PagedList } from '@/core/ui/loading/PagedList';
import { Page } from '@/core/ui/page/Page';
import { Text } from '@/core/ui/Text';
import { spacing } from '@/core/ui/theme';
import { LiveSearch } from '../LiveSearch';
import { CommunityGroupPage, type CommunityGroup } from '../records';
import { groups } from '../store';
import { useCommunityList } from '../useCommunityList';
import { GroupCard } from './GroupCard';
import { GroupWays } from './GroupWays';
import { cardSteps, invitationSteps, type MembershipStep } from './steps';

type Kind = {
  title: TextKey;
  /** What can be done on a card. */
  stepsOf: (group: CommunityGroup) => MembershipStep[];
  Top?: ComponentType;
  /** Stands over the cards. */
  heading?: TextKey;
};

/** The lists of groups, by what the service calls them. */
const kinds = {
  '1': { title: 'groups', stepsOf: cardSteps, Top: GroupWays, heading: 'all_group' },
  '2': { title: 'joined_group', stepsOf: cardSteps },
  '3': { title: 'your_group', stepsOf: cardSteps },
  '6': { title: 'pending_invited', stepsOf: invitationSteps },
} satisfies Record<string, Kind>;

export default function GroupListPage({ type }: { type: keyof typeof kinds }) {
  const t = useTexts();
  const { title, stepsOf, Top, heading }: Kind = kinds[type];
  const [search, setSearch] = useState('');
  const list = useCommunityList(groups, path`community-post/groups/list`, CommunityGroupPage, {
    query: search ? { type, search } : { type },
    keepFresh: true,
  });
  const { askedAt } = list;
  const showsOwn = type === '3' && !search;
  useEffect(() => {
    if (askedAt && showsOwn) settle({ about: ['group'] }, askedAt);
  }, [askedAt, showsOwn]);
  return (
    <Page title={t(title)} scroll={false} padded={false}>
      {Top && <Top />}
      <LiveSearch onSearch={setSearch} />
      <PagedList
        list={list}
        header={
          heading && (
            <Text kind="title" accessibilityRole="header" style={styles.heading}>
              {t(heading)}
            </Text>
          )
        }
        renderItem={(group) => <GroupCard group={group} stepsOf={stepsOf} />}
      />
    </Page>
  );
}

const styles = StyleSheet.create({ heading: { paddingHorizontal: spacing.medium } });
