import { comingSoon } from '@/core/ui/pages';

export const fuelPages = {
  KelmFuelPage: comingSoon(),
};
