import type { ComponentProps } from 'react';

import { useTexts } from '@/core/i18n/texts';
import { closePage } from '@/core/navigation/navigation';
import { usePageKey } from '@/core/navigation/usePageKey';
import { useProfile } from '@/core/session/useProfile';
import { known } from '@/core/text';
import { Button } from '@/core/ui/Button';
import { ApiStateView, StatusView } from '@/core/ui/loading/statusViews';
import { Page } from '@/core/ui/page/Page';
import { sides, type LoanSide } from './loans';

type Props = ComponentProps<typeof Page> & { side: LoanSide };

/** A page for those who may borrow on this side; others read there why they may not. */
export function BorrowerPage({ side, children, ...page }: Props) {
  const t = useTexts();
  const key = usePageKey();
  const { result, reload } = useProfile('customer');
  const { right, title } = sides[side];
  if (result.state === 'data' && result.data[right] !== 'true')
    return (
      <Page title={t(title)}>
        <StatusView picture="denied" text={known(result.data.microfinance_notallowed_msg)}>
          <Button label={t('ok')} onPress={() => closePage(key)} />
        </StatusView>
      </Page>
    );
  return (
    <Page {...page}>
      <ApiStateView result={result} retry={reload}>
        {() => children}
      </ApiStateView>
    </Page>
  );
}
