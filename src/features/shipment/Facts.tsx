import type { ReactNode } from 'react';
import { View } from 'react-native';

import { phrase, textOf, useTexts, type Wording } from '@/core/i18n/texts';
import { InfoRow } from '@/core/ui/InfoRow';
import { Section } from '@/core/ui/Section';
import { SharedCard } from '@/core/ui/SharedCard';

const english = (name: string) => () => name;

/** What the facts of shipments and their orders are called. */
const labels = {
  shipment_number: (t) => phrase('Shipment', t('num')),
  loading_date: 'loading_date',
  confirm_loading_date: 'confirm_loading_date',
  terminal_name: 'terminal_name',
  supplier: english('Supplier'),
  pricing_date: english('Pricing Date'),
  port_of_loading: english('Port of Loading'),
  country_of_origin: english('Country of Origin'),
  import_licence_last_date: english('Import Licence Last Date'),
  lc_swift_last_date: english('LC Swift Last Date'),

  order_number: 'order_number',
  payment_term: english('Payment Term'),
  lc_issuing_bank: english('LC Issuing Bank'),
  remark: 'remark',
  order_date: english('Order Date'),
  edit_request_remark: 'edit_remark',
  cancel_request_remark: 'cancel_remark',

  customer_name: 'name',
  customer_company_name: 'company_name',
  customer_email: 'email',
  customer_phone: 'phone',
  customer_nrc_no: 'nrc',
  customer_address: 'address',
  supplier_name: english('Name'),
  supplier_email: english('Email'),
  supplier_phone: english('Phone'),
  supplier_address: english('Address'),

  bank_name: english('Bank Name'),
  bank_address: english('Bank Address'),
  bank_swift_number: english('Bank Swift No'),
  account_name: english('Account Name'),
  account_address: english('Account Address'),
} satisfies Record<string, Wording>;
type Fact = keyof typeof labels;

type Props<Name extends Fact> = { of: Record<Name, string>; show: readonly Name[] };

/** A row for each of these facts: <Facts of={shipment} show={['loading_date', 'supplier']} /> */
export function Facts<Name extends Fact>({ of, show }: Props<Name>) {
  const t = useTexts();
  return (
    <View>
      {show.map((name) => (
        <InfoRow key={name} label={textOf(t, labels[name])} value={of[name]} />
      ))}
    </View>
  );
}

/** A card of facts under a heading. Its `children`, such as a button, stand below them. */
export const FactCard = <Name extends Fact>({
  title,
  children,
  ...facts
}: Props<Name> & { title: string; children?: ReactNode }) => (
  <SharedCard flush>
    <Section title={title}>
      <Facts {...facts} />
    </Section>
    {children}
  </SharedCard>
);
