import { useTexts } from '@/core/i18n/texts';
import { Page } from '@/core/ui/Page';
import type { PurchaseDemandCheckData } from './records';

/** A wholesaler sells against what a buyer asks for. */
export default function DemandSaleFormPage({ demandId, demand }: { demandId: string; demand: PurchaseDemandCheckData }) {
  const t = useTexts();
  return <Page title="Purchase Demand Order Form">{null}</Page>;
}
