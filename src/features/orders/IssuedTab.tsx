import { useTexts } from '@/core/i18n/texts';
import { InfoRow } from '@/core/ui/InfoRow';
import { EmptySlipView } from '@/core/ui/loading/statusViews';
import { TabBody } from '@/core/ui/scroll/TabBody';
import { SharedCard } from '@/core/ui/SharedCard';
import type { IssuedRecord } from './records';

/** The fuel that was handed out against an order. */
export function IssuedTab({ records }: { records: IssuedRecord[] }) {
  const t = useTexts();
  if (records.length === 0) return <EmptySlipView />;
  return (
    <TabBody>
      {records.map((record, index) => (
        <SharedCard key={index} flush>
          <InfoRow label={t('issued_date')} value={record.issued_date} />
          <InfoRow label={t('type')} value={record.product} />
          <InfoRow label={`${t('issued_amount')} (${t('l')})`} value={record.issued_amount} />
          <InfoRow label={t('do_number')} value={record.dorequistion_number} />
        </SharedCard>
      ))}
    </TabBody>
  );
}
