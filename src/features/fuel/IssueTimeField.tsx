import { useTexts } from '@/core/i18n/texts';
import { ChoiceField } from '@/core/ui/forms/ChoiceField';
import { chooseDate, chooseTime } from '@/core/ui/forms/DateField';

const EARLIEST = '2019-01-01';

type Props = { value: string; error: string[] | undefined; onChange: (time: string) => void };

/** When the customer expects to fetch the fuel: a day, then a time. */
export function IssueTimeField({ value, error, onChange }: Props) {
  const t = useTexts();
  const title = t('estimate_issue_time');
  const choose = async () => {
    const day = await chooseDate({ title, value, min: EARLIEST });
    const time = day && (await chooseTime(title));
    if (time) onChange(`${day} ${time}`);
  };
  return (
    <ChoiceField label={title} value={value} icon="date" error={error} onPress={choose} onClear={() => onChange('')} />
  );
}
