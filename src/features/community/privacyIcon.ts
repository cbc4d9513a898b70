import { rowOf } from '@/core/rowOf';
import type { IconName } from '@/core/ui/icons';

const icons: Record<string, IconName> = { public: 'public', friends: 'friends', members: 'members' };

/** A sign for who may see a post. */
export const privacyIcon = (privacy: string | undefined): IconName => rowOf(icons, privacy) ?? 'lock';
