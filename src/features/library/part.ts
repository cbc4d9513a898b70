import BookDetailPage from './BookDetailPage';
import BookListPage from './BookListPage';
import GeneralInfoCategoryPage from './GeneralInfoCategoryPage';
import GeneralInfoLibraryPage from './GeneralInfoLibraryPage';

export default {
  GeneralInfoLibraryPage,
  // only the service knows whether a category holds further ones or books
  GeneralInfoSubcategoryPage: GeneralInfoCategoryPage,
  GeneralInfoCategoryPage,
  BookListPage,
  BookDetailPage,
};
