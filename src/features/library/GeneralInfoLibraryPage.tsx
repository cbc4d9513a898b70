import { customer } from '@/core/api/client';
import { path } from '@/core/api/path';
import { useTexts } from '@/core/i18n/texts';
import { pushPage } from '@/core/navigation/navigation';
import { ApiStateView } from '@/core/page/ApiStateView';
import { Page } from '@/core/page/Page';
import { useResult } from '@/core/page/useResult';
import { ListPlaceholder } from '@/core/ui/loading/ListPlaceholder';
import { EmptySlipView } from '@/core/ui/loading/statusViews';
import { CategoryRow } from './CategoryRow';
import { LibraryResponse } from './records';

/** What the library holds: books, laws and cases. */
export default function GeneralInfoLibraryPage() {
  const t = useTexts();
  const library = useResult(customer, path`general-information-book`, LibraryResponse);
  return (
    <Page title={t('gen_info')} event="GeneralInfo_Category" padded={false}>
      <ApiStateView result={library.result} retry={library.reload} loadingView={<ListPlaceholder rows={4} />}>
        {({ data }) =>
          data.length === 0 ? (
            <EmptySlipView />
          ) : (
            data.map((category) => (
              <CategoryRow
                key={category.id}
                category={category}
                onPress={() => pushPage('GeneralInfoSubcategoryPage', { categoryId: String(category.id) })}
              />
            ))
          )
        }
      </ApiStateView>
    </Page>
  );
}
