import { pagesIn } from '@/core/navigation/pages';

export const shipmentPages = pagesIn(
  () => import('./part'),
  ['ShipmentInformationList', 'ShipmentQuotaFormPage', 'ShipmentOrderDetailPage'],
);
