import { comingSoon } from '@/core/ui/pages';

export const shipmentPages = {
  ShipmentInformationList: comingSoon(),
  ImporterDoMenu: comingSoon(),
};
