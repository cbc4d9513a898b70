import { page } from '@/core/navigation/pages';

export const libraryPages = {
  GeneralInfoLibraryPage: page(() => import('./GeneralInfoLibraryPage')),
  // only the service knows whether a category holds further ones or books
  GeneralInfoSubcategoryPage: page(() => import('./GeneralInfoCategoryPage')),
  GeneralInfoCategoryPage: page(() => import('./GeneralInfoCategoryPage')),
  BookListPage: page(() => import('./BookListPage')),
  BookDetailPage: page(() => import('./BookDetailPage')),
};
