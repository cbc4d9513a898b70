import type { ComponentType } from 'react';

import { useTexts } from '@/core/i18n/texts';
import { choose } from '@/core/ui/dialogs/choose';
import { ChoiceField } from '@/core/ui/forms/ChoiceField';
import { FormField } from '@/core/ui/forms/FormField';
import { RadioField } from '@/core/ui/forms/RadioField';
import { InfoRow } from '@/core/ui/InfoRow';
import type { OrderSettings } from './channels';
import type { OrderFields } from './orderFields';
import type { OrderForm } from './records';

type Props = { form: OrderForm; fields: OrderFields };

/** Where the customer's last order went: this one goes there too. */
function LastDestination({ form }: Props) {
  const t = useTexts();
  return (
    <>
      <InfoRow label={t('city')} value={form.last_destination_city_name} />
      <InfoRow label={t('address')} value={form.last_destination_address} />
    </>
  );
}

/** The customer fetches the fuel, or says where it is to be delivered. */
function ChosenDestination({ form: { cities }, fields: { values, errors, set, field } }: Props) {
  const t = useTexts();
  const city = cities.find(({ destination_city_id: id }) => id === values.destination_city_id);
  const chooseCity = async () => {
    const chosen = await choose({
      title: t('city'),
      items: cities,
      label: ({ destination_city_name: name }) => name,
      chosen: city,
    });
    if (chosen) set('destination_city_id', chosen.destination_city_id);
  };
  return (
    <>
      <RadioField
        label={t('delivery_type')}
        required
        value={values.delivery_type ?? '1'}
        options={[
          { value: '1', label: t('own_arrangement') },
          { value: '2', label: t('delivery') },
        ]}
        onChange={(way) => set('delivery_type', way)}
        error={errors.delivery_type}
      />
      {values.delivery_type === '2' && (
        <>
          {cities.length > 0 && (
            <ChoiceField
              label={t('city')}
              required
              value={city?.destination_city_name}
              placeholder={`--${t('please_select')}--`}
              error={errors.destination_city_id}
              onPress={chooseCity}
            />
          )}
          {values.destination_city_id === '0' && (
            <FormField label={t('to_deli_city')} required {...field('custom_city')} />
          )}
          <FormField label={t('address')} required {...field('destination_address')} />
        </>
      )}
    </>
  );
}

/** What a channel's order form shows of the destination. */
export const destinationFields: Record<OrderSettings['destination'], ComponentType<Props> | undefined> = {
  none: undefined,
  last: LastDestination,
  chosen: ChosenDestination,
};
