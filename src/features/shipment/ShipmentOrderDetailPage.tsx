import { StyleSheet, View } from 'react-native';

import { groupDigits } from '@/core/amount';
import { customer } from '@/core/api/client';
import { phrase, useTexts } from '@/core/i18n/texts';
import { pushPage } from '@/core/navigation/navigation';
import { ApiStateView } from '@/core/page/ApiStateView';
import { Page } from '@/core/page/Page';
import { usePullDown } from '@/core/page/usePullDown';
import { useResult } from '@/core/page/useResult';
import { isBlank } from '@/core/text';
import { CopyButton } from '@/core/ui/CopyButton';
import { InfoRow } from '@/core/ui/InfoRow';
import { MenuRow } from '@/core/ui/MenuRow';
import { Section } from '@/core/ui/Section';
import { SharedCard } from '@/core/ui/SharedCard';
import { Text } from '@/core/ui/Text';
import { spacing } from '@/core/ui/theme';
import { Notice } from '@/features/fuel/Notice';
import { ChangeRequests } from './ChangeRequests';
import { FactCard, Facts } from './Facts';
import { changeRequests, orderAddress } from './orders';
import { ShipmentOrderResponse, type ShipmentOrder, type SupplierBankAccount } from './records';

/** What an importer has booked of a shipment, and the way to ask for a change. */
export default function ShipmentOrderDetailPage({ orderNumber }: { orderNumber: string }) {
  const t = useTexts();
  const { result, reload } = useResult(customer, orderAddress(orderNumber), ShipmentOrderResponse, {
    keepFresh: true,
  });
  const { onRefresh: refresh } = usePullDown(reload);
  return (
    <Page title={orderNumber} onRefresh={reload}>
      <ApiStateView result={result} retry={reload}>
        {({ data: order }) => (
          <View style={styles.body}>
            {order.warning_show === '1' && <Notice text={order.warning_message} color="danger" />}
            <SharedCard flush style={styles.card}>
              <OrderInformation order={order} />
              <ChangeRequests order={order} reload={refresh} />
            </SharedCard>
            <FactCard title={t('shipment')} of={order} show={shipmentFacts} />
            <FactCard title="Supplier Information" of={order} show={supplierFacts} />
            {order.supplier_bank_accounts.length > 0 && (
              <Section title="Supplier Bank Information">
                <View style={styles.body}>
                  {order.supplier_bank_accounts.map((account, index) => (
                    <BankAccount key={index} account={account} />
                  ))}
                </View>
              </Section>
            )}
            <FactCard title={t('customer_info')} of={order} show={customerFacts} />
            <SharedCard flush>
              <MenuRow icon="person" label={t('to_view_property')} onPress={() => pushPage('ProfilePage')} />
            </SharedCard>
          </View>
        )}
      </ApiStateView>
    </Page>
  );
}

const orderFacts = ['order_number', 'order_date', 'pricing_date', 'payment_term', 'lc_issuing_bank', 'remark'] as const;
const shipmentFacts = [
  'shipment_number',
  'loading_date',
  'confirm_loading_date',
  'terminal_name',
  'port_of_loading',
  'country_of_origin',
  'import_licence_last_date',
  'lc_swift_last_date',
] as const;
const supplierFacts = ['supplier_name', 'supplier_email', 'supplier_phone', 'supplier_address'] as const;
const customerFacts = [
  'customer_name',
  'customer_company_name',
  'customer_email',
  'customer_phone',
  'customer_nrc_no',
  'customer_address',
] as const;
const accountFacts = ['bank_name', 'bank_address', 'bank_swift_number', 'account_name', 'account_address'] as const;

function OrderInformation({ order }: { order: ShipmentOrder }) {
  const t = useTexts();
  const asked = changeRequests.filter(({ done }) => order[done] === '1');
  return (
    <>
      <Section title={t('orin')}>
        <InfoRow label={t('status')} value={order.status} badge={order.status_color} />
        {asked.length > 0 && (
          <Text kind="value" color="danger" style={styles.marks}>
            {asked.map(({ mark }) => mark).join(' ')}
          </Text>
        )}
        <Facts of={order} show={asked.map(({ remark }) => remark)} />
        <Facts of={order} show={orderFacts} />
      </Section>
      <Section title={phrase(t('quota'), t('taken_amt'))}>
        {order.quota_taken_amount.map(({ product_name: product, amount }, index) => (
          <InfoRow
            key={index}
            label={product}
            value={isBlank(amount) ? amount : `${groupDigits(amount, 3)} MT`}
            color="brand"
          />
        ))}
      </Section>
    </>
  );
}

function BankAccount({ account }: { account: SupplierBankAccount }) {
  const { account_number: number } = account;
  return (
    <SharedCard flush>
      <Facts of={account} show={accountFacts} />
      <InfoRow label="Account No" value={number}>
        <CopyButton text={number} />
      </InfoRow>
    </SharedCard>
  );
}

const styles = StyleSheet.create({
  body: { gap: spacing.medium },
  card: { gap: spacing.medium },
  marks: { textAlign: 'right' },
});
