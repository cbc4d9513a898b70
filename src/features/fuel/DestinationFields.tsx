import type { ComponentType } from 'react';

import { useTexts } from '@/core/i18n/texts';
import { FormField } from '@/core/ui/forms/FormField';
import { ListField, stillIn } from '@/core/ui/forms/ListField';
import { RadioField } from '@/core/ui/forms/RadioField';
import { InfoRow } from '@/core/ui/InfoRow';
import type { OrderSettings } from './channels';
import type { OrderFields } from './orderFields';
import type { OrderForm } from './records';

type Props = { form: OrderForm; fields: OrderFields };

/** The destination of the customer's last order, which is also that of this one. */
function LastDestination({ form }: Props) {
  const t = useTexts();
  return (
    <>
      <InfoRow label={t('city')} value={form.last_destination_city_name} />
      <InfoRow label={t('address')} value={form.last_destination_address} />
    </>
  );
}

/** The customer chooses to fetch the fuel, or where it is delivered. */
function ChosenDestination({ form: { cities }, fields: { values, errors, set, field } }: Props) {
  const t = useTexts();
  const city = stillIn(cities, values.destination_city_id, 'destination_city_id');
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
            <ListField
              label={t('city')}
              required
              items={cities}
              id="destination_city_id"
              name="destination_city_name"
              chosen={values.destination_city_id}
              placeholder={`--${t('please_select')}--`}
              error={errors.destination_city_id}
              onChoose={(city) => set('destination_city_id', city)}
            />
          )}
          {city?.destination_city_id === '0' && (
            <FormField label={t('to_deli_city')} required {...field('custom_city')} />
          )}
          <FormField label={t('address')} required {...field('destination_address')} />
        </>
      )}
    </>
  );
}

/** What the order form shows for each setting of `destination` in channels.ts. */
export const destinationFields: Record<OrderSettings['destination'], ComponentType<Props> | undefined> = {
  none: undefined,
  last: LastDestination,
  chosen: ChosenDestination,
};
