import { StyleSheet } from 'react-native';

import { textOf, useTexts, type Wording } from '@/core/i18n/texts';
import { Arriving } from '@/core/ui/animation';
import type { IconName } from '@/core/ui/icons';
import { MenuRow } from '@/core/ui/MenuRow';
import { SharedCard } from '@/core/ui/SharedCard';
import { spacing } from '@/core/ui/theme';

/** An action in the wallet or at the agent's counter. */
export type Entry = { label: Wording; icon: IconName; open: () => unknown };

/** A menu of actions, in groups. With `onLeave` it ends with "log out". */
export function EntryMenu({ groups, onLeave }: { groups: Entry[][]; onLeave?: () => unknown }) {
  const t = useTexts();
  return (
    <>
      {groups.map((group, index) => (
        <Arriving key={index} delay={index * 70}>
          <SharedCard style={styles.group}>
            {group.map((entry) => (
              <MenuRow
                key={textOf(t, entry.label)}
                icon={entry.icon}
                label={textOf(t, entry.label)}
                onPress={entry.open}
              />
            ))}
            {onLeave && group === groups.at(-1) && (
              <MenuRow icon="logout" color="danger" label={t('logout')} onPress={onLeave} />
            )}
          </SharedCard>
        </Arriving>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  group: { paddingVertical: spacing.tiny },
});
