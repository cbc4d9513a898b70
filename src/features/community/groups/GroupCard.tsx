import { StyleSheet, View } from 'react-native';

import { pushPage } from '@/core/navigation/navigation';
import { Picture } from '@/core/ui/pictures/Picture';
import { SharedCard } from '@/core/ui/SharedCard';
import { Text } from '@/core/ui/Text';
import { radius, spacing } from '@/core/ui/theme';
import type { CommunityGroup } from '../records';
import { groups } from '../store';
import { GroupName } from './GroupName';
import { pictureOf, useMemberCount } from './groupTexts';
import { MembershipButtons } from './StepButton';
import type { MembershipStep } from './steps';

type Props = {
  group: CommunityGroup;
  /** What the list lets the reader do about it. */
  stepsOf: (group: CommunityGroup) => MembershipStep[];
};

/** One group in a list of them. */
export function GroupCard({ group: given, stepsOf }: Props) {
  const group = groups.useNewest(given);
  const countMembers = useMemberCount();
  const steps = stepsOf(group);
  return (
    <SharedCard onPress={() => pushPage('CommunityGroupDetailPage', { groupId: group.id ?? '' })} style={styles.card}>
      <Picture address={pictureOf(group)} style={styles.picture} />
      <View style={styles.rest}>
        <View style={styles.about}>
          <GroupName group={group} lines={1} />
          {group.member_count !== undefined && <Text kind="note">{countMembers(group.member_count)}</Text>}
        </View>
        {steps.length > 0 && (
          <View style={styles.steps}>
            <MembershipButtons group={group} steps={steps} />
          </View>
        )}
      </View>
    </SharedCard>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.medium },
  picture: { width: 70, height: 70, borderRadius: radius.card },
  // buttons that find no room beside the texts stand below them
  rest: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.small },
  about: { flexGrow: 1, flexShrink: 1, flexBasis: 130 },
  steps: { maxWidth: '100%', flexDirection: 'row', flexWrap: 'wrap', gap: spacing.small },
});
