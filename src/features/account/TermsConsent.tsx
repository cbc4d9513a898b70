import { ScrollView, StyleSheet, View } from 'react-native';

import { agent, customer } from '@/core/api/client';
import { path } from '@/core/api/path';
import { useTexts } from '@/core/i18n/texts';
import { isBlank } from '@/core/text';
import { ApiContentView } from '@/core/ui/ApiContentView';
import { Button } from '@/core/ui/Button';
import { CheckField } from '@/core/ui/choices';
import { IconButton } from '@/core/ui/Icon';
import { showDialog } from '@/core/ui/overlay';
import { EmptySlipView } from '@/core/ui/statusViews';
import { Text } from '@/core/ui/Text';
import { spacing } from '@/core/ui/theme';
import { TermsResponse, type TermsCatalogue, type TermsParagraph, type TermsSection } from './records';

/** Whose terms: an agent's, or a customer's, with those of wholesale or without. */
export type TermsKind = 'agent' | 'customer' | 'wholesale';

const customerParts = [
  'application-visitor-terms-conditions',
  'registration-terms-conditions',
  'account-terms-conditions',
  'point-terms-conditions',
  'payment-terms-conditions',
  'deposit-terms-conditions',
  'payment-service-terms-conditions',
] as const;

const partsOf = {
  agent: ['agent-terms-conditions'],
  customer: customerParts,
  wholesale: ['wholesale-terms-conditions', ...customerParts],
} as const satisfies Record<TermsKind, readonly (keyof TermsCatalogue)[]>;

type Part = TermsParagraph | TermsSection;

/** One part of the terms; its list holds texts or smaller parts. */
function TermsPart({ part, inner }: { part: Part; inner?: boolean }) {
  return (
    <View style={styles.part}>
      {!isBlank(part.title) && <Text kind={inner ? 'strong' : 'title'}>{part.title}</Text>}
      {!inner && !isBlank(part['sub-title']) && <Text kind="strong">{part['sub-title']}</Text>}
      {part.list.map((entry, index) => (typeof entry === 'object' ? <TermsPart key={index} part={entry} inner /> : <Text key={index} kind="value">{entry}</Text>))}
    </View>
  );
}

function Terms({ kind, close }: { kind: TermsKind; close: () => void }) {
  const t = useTexts();
  return (
    <View style={styles.dialog}>
      <View style={styles.head}>
        <Text kind="brandTitle" style={styles.title}>{t('terms')}</Text>
        <IconButton name="close" label={t('close')} onPress={close} />
      </View>
      <ApiContentView path={path`terms-conditions`} reader={TermsResponse} client={kind === 'agent' ? agent : customer}>
        {({ data }) => {
          const parts = partsOf[kind].map((name) => data?.[name]).filter((part) => part !== undefined);
          return parts.length > 0 ? <ScrollView>{parts.map((part, index) => <TermsPart key={index} part={part} />)}</ScrollView> : <EmptySlipView />;
        }}
      </ApiContentView>
    </View>
  );
}

type Props = { kind: TermsKind; agreed: boolean; onChange: (agreed: boolean) => void; error?: string | string[] };

/** The box that a user ticks to accept the terms, and the button that shows them. */
export function TermsConsent({ kind, agreed, onChange, error }: Props) {
  const t = useTexts();
  return (
    <View style={styles.consent}>
      <Button label={t('read_terms')} icon="terms" look="plain" onPress={() => void showDialog((close) => <Terms kind={kind} close={() => close()} />)} />
      <CheckField label={t('agree_terms')} checked={agreed} onChange={onChange} error={error} />
    </View>
  );
}

const styles = StyleSheet.create({
  dialog: { flexShrink: 1 },
  head: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1 },
  part: { gap: spacing.small, marginBottom: spacing.large },
  consent: { marginBottom: spacing.medium },
});
