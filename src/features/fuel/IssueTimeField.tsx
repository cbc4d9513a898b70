import { lazy, Suspense } from 'react';

import { useTexts } from '@/core/i18n/texts';
import { chooseDate } from '@/core/ui/DateField';
import { ChoiceField } from '@/core/ui/FormField';
import { LoadingIndicator } from '@/core/ui/LoadingIndicator';
import { showDialog } from '@/core/ui/overlay';

const TimeDialog = lazy(() => import('./TimeDialog'));
const EARLIEST = '2019-01-01';

type Props = { value: string; error: string[] | undefined; onChange: (time: string) => void };

/** When the customer expects to fetch the fuel: a day, then a time. */
export function IssueTimeField({ value, error, onChange }: Props) {
  const t = useTexts();
  const title = t('estimate_issue_time');
  const chooseTime = async () => {
    const day = await chooseDate({ title, value, min: EARLIEST });
    const time = day && (await showDialog<string>((close) => <Suspense fallback={<LoadingIndicator />}><TimeDialog title={title} close={close} /></Suspense>));
    if (time) onChange(`${day} ${time}`);
  };
  return <ChoiceField label={title} value={value} icon="date" error={error} onPress={() => void chooseTime()} onClear={() => onChange('')} />;
}
