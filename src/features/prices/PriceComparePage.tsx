import { customer } from '@/core/api/client';
import { path } from '@/core/api/path';
import { useTexts } from '@/core/i18n/texts';
import { goHome } from '@/core/navigation/navigation';
import { ApiStateView } from '@/core/page/ApiStateView';
import { Page } from '@/core/page/Page';
import { useResult } from '@/core/page/useResult';
import { EmptySlipView } from '@/core/ui/loading/statusViews';
import { PriceTable, type PriceRow } from '@/core/ui/PriceTable';
import { PriceComparisonResponse } from './records';

/** The service lays the table out; whatever column is headed by a day holds prices. */
function rowOf(head: string[], cells: string[]): PriceRow {
  const isPrice = head.map((title) => /\d/.test(title));
  const [name, ...units] = cells.filter((_, column) => !isPrice[column]);
  return {
    name: { text: name, note: units.join(' · ') },
    prices: cells.filter((_, column) => isPrice[column]).map((text) => ({ text })),
  };
}

/** The prices of several days side by side. */
export default function PriceComparePage({ days }: { days: string[] }) {
  const t = useTexts();
  const { result, reload } = useResult(customer, path`market-price/compare`, PriceComparisonResponse, {
    query: { datelist: days.join(',') },
  });
  return (
    <Page title={t('compare_price_title')} actions={[{ icon: 'home', label: t('home'), onPress: goHome }]}>
      <ApiStateView result={result} retry={reload}>
        {({ data: { head, body } }) =>
          body.length === 0 ? (
            <EmptySlipView />
          ) : (
            <PriceTable head={rowOf(head, head)} rows={body.map((cells) => rowOf(head, cells))} />
          )
        }
      </ApiStateView>
    </Page>
  );
}
