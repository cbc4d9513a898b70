import type { Path } from '@/core/api/path';
import { showSheet } from '@/core/ui/dialogs/overlay';
import { Text } from '@/core/ui/Text';

/** Shows who likes a post or a comment. */
export const showLikers = (title: string, _path: Path) => showSheet<void>(() => <Text>{title}</Text>);
