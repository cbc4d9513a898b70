import { path } from '@/core/api/path';
import { useTexts } from '@/core/i18n/texts';
import { goHome } from '@/core/navigation/navigation';
import { Page } from '@/core/page/Page';
import { Shelf, useShelf } from './Shelf';

type Search = { categoryId: string; year?: string; query: string };

/** What a search of the library has found. */
export default function BookListPage({ categoryId, year = '', query }: Search) {
  const t = useTexts();
  // a search for nothing shows every book of the library
  const shelf = useShelf(path`general-information-book/search`, {
    category_id: year || query ? categoryId : '',
    year,
    q: query,
  });
  return (
    <Page
      title={t('book')}
      actions={[{ icon: 'home', label: t('home'), onPress: goHome }]}
      scroll={false}
      padded={false}
    >
      <Shelf shelf={shelf} />
    </Page>
  );
}
