import { comingSoon } from '@/core/ui/page/pages';

export const shipmentPages = {
  ShipmentInformationList: comingSoon(),
};
