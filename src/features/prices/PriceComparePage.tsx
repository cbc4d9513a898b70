import { customer } from '@/core/api/client';
import { path } from '@/core/api/path';
import { useResult } from '@/core/api/useResult';
import { useTexts } from '@/core/i18n/texts';
import { goHome } from '@/core/navigation/navigation';
import { Page } from '@/core/ui/page/Page';
import { ApiStateView } from '@/core/ui/loading/statusViews';
import { PriceTable } from './PriceTable';
import { PriceComparisonResponse } from './records';

/** The prices of several days side by side. */
export default function PriceComparePage({ days }: { days: string[] }) {
  const t = useTexts();
  const { result, reload } = useResult(customer, path`market-price/compare`, PriceComparisonResponse, {
    datelist: days.join(','),
  });
  return (
    <Page title={t('compare_price_title')} actions={[{ icon: 'home', label: t('home'), onPress: goHome }]}>
      <ApiStateView result={result} retry={reload}>
        {({ data: { head, body } }) => (
          <PriceTable columns={head.map((title, column) => ({ title, cells: body.map((row) => row[column]) }))} />
        )}
      </ApiStateView>
    </Page>
  );
}
