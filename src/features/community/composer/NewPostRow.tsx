import { useTexts } from '@/core/i18n/texts';
import { Text } from '@/core/ui/Text';
import type { CommunityGroup } from '../records';

/** The way to a new post, and what becomes of those on their way. */
export function NewPostRow(_: { group?: CommunityGroup }) {
  const t = useTexts();
  return <Text>{t('create_new_post')}</Text>;
}
