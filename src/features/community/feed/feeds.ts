import { path, type Path } from '@/core/api/path';
import type { TextKey } from '@/core/i18n/texts';

/** The feed's tabs, in their order. */
export const feeds = [
  { label: 'home', path: path`community-post/list` },
  { label: 'highlight', path: path`community-post/highlights` },
  { label: 'most_like', path: path`community-post/most-likes` },
  { label: 'recent', path: path`community-post/recent-posts` },
] as const satisfies { label: TextKey; path: Path }[];
