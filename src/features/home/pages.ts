import { page } from '@/core/navigation/pages';

export const homePages = {
  HomePage: page(() => import('./HomePage')),
};
