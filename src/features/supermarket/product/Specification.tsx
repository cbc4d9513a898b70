import { View } from 'react-native';

import { useTexts } from '@/core/i18n/texts';
import { isBlank } from '@/core/text';
import { InfoRow } from '@/core/ui/InfoRow';
import type { ProductOffer } from '../records';

/** The facts about a variant. Those that the seller has left empty are not shown. */
export function Specification({ offer }: { offer: ProductOffer }) {
  const t = useTexts();
  const facts = [
    { label: t('category'), value: offer.category },
    { label: t('sub_cat'), value: offer.sub_category },
    { label: t('size'), value: offer.sizes.map(({ title }) => title).join(', ') },
    { label: t('color'), value: offer.color },
    { label: t('quality'), value: offer.quality },
    { label: t('weight'), value: offer.weight === '0' ? undefined : offer.weight_str },
    { label: 'Others', value: offer.other_options.map(({ other_option }) => other_option).join(', ') },
    { label: t('sku'), value: offer.sku },
  ];
  return (
    <View>
      {facts
        .filter(({ value }) => !isBlank(value))
        .map((fact) => (
          <InfoRow key={fact.label} {...fact} />
        ))}
    </View>
  );
}
