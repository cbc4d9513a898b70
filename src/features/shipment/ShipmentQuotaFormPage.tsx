import { customer } from '@/core/api/client';
import { path } from '@/core/api/path';
import { useTexts } from '@/core/i18n/texts';
import { ApiStateView } from '@/core/page/ApiStateView';
import { Page } from '@/core/page/Page';
import { useResult } from '@/core/page/useResult';
import { EmptySlipView } from '@/core/ui/loading/statusViews';
import { QuotaForm } from './QuotaForm';
import { QuotaOfferResponse } from './records';

/** Where an importer books a share of a shipment. */
export default function ShipmentQuotaFormPage({ shipmentNumber }: { shipmentNumber: string }) {
  const t = useTexts();
  const { result, reload } = useResult(customer, path`shipment-information/check-to-quota`, QuotaOfferResponse, {
    query: { shipment_number: shipmentNumber },
    keepFresh: true,
  });
  if (result.state === 'data' && result.data.data)
    return (
      <QuotaForm shipmentNumber={shipmentNumber} offer={result.data.data} refresh={() => reload({ quietly: true })} />
    );
  return (
    <Page title={t('ship_quota_form')}>
      <ApiStateView result={result} retry={reload}>
        {({ message }) => <EmptySlipView text={message || undefined} />}
      </ApiStateView>
    </Page>
  );
}
