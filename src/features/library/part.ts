import BookDetailPage from './BookDetailPage';
import BookListPage from './BookListPage';
import GeneralInfoCategoryPage from './GeneralInfoCategoryPage';
import GeneralInfoLibraryPage from './GeneralInfoLibraryPage';

export default {
  GeneralInfoLibraryPage,
  // one page for both names: only the service knows whether a category holds categories or books
  GeneralInfoSubcategoryPage: GeneralInfoCategoryPage,
  GeneralInfoCategoryPage,
  BookListPage,
  BookDetailPage,
};
