import { useEffect, useEffectEvent, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

import { failed } from '@/core/api/result';
import { useTexts, type TextKey } from '@/core/i18n/texts';
import { pushPageAbove } from '@/core/navigation/navigation';
import { useBack } from '@/core/navigation/useBack';
import { usePageKey } from '@/core/navigation/usePageKey';
import { ErrorStateView } from '@/core/page/ApiStateView';
import { Page } from '@/core/page/Page';
import { useSignInCheck } from '@/core/page/useSignInCheck';
import { useIsGuest } from '@/core/session/session';
import { Icon } from '@/core/ui/Icon';
import type { IconName } from '@/core/ui/icons';
import { Text } from '@/core/ui/Text';
import { spacing, useColors } from '@/core/ui/theme';
import { Touchable } from '@/core/ui/Touchable';
import GroupsPage from '../groups/GroupsPage';
import FriendsPage from '../people/FriendsPage';
import { useCommunityTabs } from '../tabs';
import CommunityPage from './CommunityPage';
import { Feed } from './Feed';
import { KeptTabs } from './KeptTabs';

type BottomTab = { label: TextKey; icon: IconName; Content: ComponentType; /** Guests may see it. */ isOpen?: true };
const tabs: BottomTab[] = [
  { label: 'home', icon: 'home', Content: Feed, isOpen: true },
  { label: 'group', icon: 'members', Content: GroupsPage },
  { label: 'friend', icon: 'friends', Content: FriendsPage },
  { label: 'profile', icon: 'person', Content: CommunityPage },
];

type Props = { /** Opens over the feed. */ postId?: string };

export default function CommunityHomePage({ postId }: Props) {
  const t = useTexts();
  const page = usePageKey();
  const isGuest = useIsGuest();
  const insets = useSafeAreaInsets();
  const { background, line } = useColors();
  const { bottomTab } = useCommunityTabs();
  useSignInCheck('customer');
  useBack(bottomTab > 0, () => useCommunityTabs.setState({ bottomTab: 0 }));
  const openPost = useEffectEvent(() => {
    if (postId) void pushPageAbove(page, 'PostDetailPage', { postId });
  });
  useEffect(() => openPost(), []);

  return (
    <View style={[styles.page, { backgroundColor: background }]}>
      {/* the tab bar below already has the phone's lower inset */}
      <SafeAreaInsetsContext value={{ ...insets, bottom: 0 }}>
        <View style={styles.page}>
          <KeptTabs selected={bottomTab}>
            {tabs.map(({ label, Content, isOpen }) =>
              isOpen || !isGuest ? <Content key={label} /> : <ForMembers key={label} title={t(label)} />,
            )}
          </KeptTabs>
        </View>
      </SafeAreaInsetsContext>
      <View accessibilityRole="tablist" style={[styles.bar, { borderColor: line, paddingBottom: insets.bottom }]}>
        {tabs.map(({ label, icon }, index) => {
          const color = index === bottomTab ? 'brand' : 'quiet';
          return (
            <Touchable
              key={label}
              accessibilityRole="tab"
              aria-selected={index === bottomTab}
              onPress={() => useCommunityTabs.setState({ bottomTab: index })}
              style={styles.tab}
            >
              <Icon name={icon} color={color} />
              <Text kind="note" color={color} center numberOfLines={1}>
                {t(label)}
              </Text>
            </Touchable>
          );
        })}
      </View>
    </View>
  );
}

const ForMembers = ({ title }: { title: string }) => (
  <Page title={title}>
    <ErrorStateView failed={failed('customer', 'no_login')} />
  </Page>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  bar: { flexDirection: 'row', borderTopWidth: StyleSheet.hairlineWidth },
  // a tab with a long name gets more width
  tab: {
    flexGrow: 1,
    flexShrink: 1,
    minWidth: 60,
    minHeight: 56,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.tiny,
  },
});
