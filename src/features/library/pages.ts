import { pagesIn } from '@/core/navigation/pages';

export const libraryPages = pagesIn(
  () => import('./part'),
  ['GeneralInfoLibraryPage', 'GeneralInfoSubcategoryPage', 'GeneralInfoCategoryPage', 'BookListPage', 'BookDetailPage'],
);
