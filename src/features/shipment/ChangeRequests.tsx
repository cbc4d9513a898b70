import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { customer } from '@/core/api/client';
import { useTexts } from '@/core/i18n/texts';
import { RequestButton } from '@/core/page/RequestButton';
import { Button } from '@/core/ui/Button';
import { showDialog } from '@/core/ui/dialogs/overlay';
import { FormField } from '@/core/ui/forms/FormField';
import { Text } from '@/core/ui/Text';
import { spacing } from '@/core/ui/theme';
import { changeRequests, requestAddress, type ChangeRequest } from './orders';
import type { ShipmentOrder } from './records';

type Remarks = Partial<Record<ChangeRequest['remark'], string>>;

/** The buttons with which an importer asks to change or to cancel an order. */
export function ChangeRequests({ order, reload }: { order: ShipmentOrder; reload: () => void }) {
  const t = useTexts();
  // what is typed stays when its dialog is closed
  const typed = useRef<Remarks>({});
  // each request repeats the remarks that were sent before it
  const sent = useRef<Remarks>({});
  const allowed = changeRequests.filter((request) => order[request.allowed] === '1');
  if (allowed.length === 0) return null;

  const ask = async (request: ChangeRequest) => {
    const { remark } = request;
    const before = sent.current;
    await showDialog(request.name, (close) => (
      <RequestDialog
        request={request}
        start={typed.current[remark] ?? ''}
        onType={(text) => {
          typed.current = { ...typed.current, [remark]: text };
        }}
        send={(text) => {
          sent.current = { ...sent.current, [remark]: text };
          return customer.post(requestAddress(order.order_number, request.name), sent.current);
        }}
        close={() => close()}
      />
    ));
    // also after a request without an answer, since it may have been stored
    if (sent.current !== before) reload();
  };
  return (
    <View style={styles.buttons}>
      {allowed.map((request) => (
        <Button
          key={request.name}
          label={t(request.title)}
          look="outlined"
          color={request.color}
          onPress={() => ask(request)}
          style={styles.button}
        />
      ))}
    </View>
  );
}

type DialogProps = {
  request: ChangeRequest;
  start: string;
  onType: (remark: string) => void;
  send: (remark: string) => ReturnType<typeof customer.post>;
  close: () => void;
};

function RequestDialog({ request, start, onType, send, close }: DialogProps) {
  const t = useTexts();
  const [remark, setRemark] = useState(start);
  const type = (text: string) => {
    setRemark(text);
    onType(text);
  };
  return (
    <View>
      <Text kind="title" color={request.color} center style={styles.title}>
        {t(request.title)}
      </Text>
      <FormField label={t('remark')} value={remark} onChangeText={type} />
      <View style={styles.buttons}>
        <Button label={t('cancel')} look="outlined" onPress={close} style={styles.choice} />
        <RequestButton
          label={t('request')}
          blocking
          send={() => send(remark)}
          onSuccess={close}
          whenUnsure={t('outcome_unknown')}
          style={styles.choice}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: spacing.medium },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.medium },
  button: { flexGrow: 1, flexBasis: 120 },
  choice: { flexGrow: 1, flexBasis: 88 },
});
