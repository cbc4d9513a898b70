import { rowOf } from '@/core/rowOf';
import type { IconName } from '@/core/ui/icons';

const icons: Record<string, IconName> = { public: 'public', friends: 'friends', members: 'members' };

export const privacyIcon = (privacy: string | undefined): IconName => rowOf(icons, privacy) ?? 'lock';
