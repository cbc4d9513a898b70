import { useState, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useTexts, type TextKey } from '@/core/i18n/texts';
import { Page } from '@/core/page/Page';
import { ShowRefused, useRefusedFields } from '@/core/ui/forms/refusedFields';
import { KeyboardScroll } from '@/core/ui/scroll/KeyboardScroll';
import { TabBar, Tabs } from '@/core/ui/scroll/Tabs';
import { spacing } from '@/core/ui/theme';
import { ForPayer } from './ForPayer';
import { TransferForm } from './TransferForm';
import { transfers, type TransferName } from './transfers';

type Props = { title: TextKey; toCustomer: TransferName; toAgent: TransferName };

/** Sends one of the balances by phone number: to a customer, or to an agent. */
export default function TransferMenuPage({ title, toCustomer, toAgent }: Props) {
  const t = useTexts();
  const [shown, setShown] = useState(0);
  return (
    <Page
      title={t(title)}
      top={<TabBar titles={[t('to_customer'), t('to_agent')]} selected={shown} onSelect={setShown} />}
      scroll={false}
      padded={false}
    >
      <ForPayer as={transfers[toCustomer].sender}>
        {(payer) => (
          <Tabs selected={shown} onSelect={setShown}>
            {[toCustomer, toAgent].map((name) => (
              <FormTab key={name}>
                <TransferForm name={name} payer={payer} />
              </FormTab>
            ))}
          </Tabs>
        )}
      </ForPayer>
    </Page>
  );
}

/** Each tab scrolls by itself. */
function FormTab({ children }: { children: ReactNode }) {
  const refused = useRefusedFields();
  const { bottom } = useSafeAreaInsets();
  return (
    <KeyboardScroll
      {...refused.scrolling}
      contentContainerStyle={[styles.tab, { paddingBottom: bottom + spacing.large }]}
      keyboardShouldPersistTaps="handled"
      bottomOffset={spacing.small}
    >
      <ShowRefused value={refused.show}>{children}</ShowRefused>
    </KeyboardScroll>
  );
}

const styles = StyleSheet.create({ tab: { padding: spacing.large } });
