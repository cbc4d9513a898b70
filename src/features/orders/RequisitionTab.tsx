import { useTexts } from '@/core/i18n/texts';
import { pushPage } from '@/core/navigation/navigation';
import { EmptySlipView } from '@/core/ui/loading/statusViews';
import { isClosed, type TabProps } from './orderKinds';
import { orderRequisitions, requisitionsAddress } from './orderRequisitions';
import { RequisitionList } from './RequisitionList';

/** The delivery orders that the customer has requested for an order. */
export function RequisitionTab({ kind, order }: TabProps) {
  const t = useTexts();
  const { order_number: orderNumber } = order;
  const settings = orderRequisitions[kind];
  if (!settings || isClosed(order)) return <EmptySlipView text={t('no_upload_do')} />;
  return (
    <RequisitionList
      path={requisitionsAddress(kind, orderNumber, settings)}
      query={{ search: '' }}
      asking={{ title: 'do_history', button: 'new_do', openForm: () => pushPage(settings.form, { orderNumber }) }}
      hidesEstimate={settings.hidesEstimate}
      onOpen={({ dorequistion_number: doNumber }) => pushPage(settings.page, { orderNumber, doNumber })}
    />
  );
}
