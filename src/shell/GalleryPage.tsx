import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ErrorState } from '@/core/api/result';
import type { PickedFile } from '@/core/device/files';
import { useTexts } from '@/core/i18n/texts';
import { AccessDeniedPage, ErrorStateView } from '@/core/page/ApiStateView';
import { OfflineStrip } from '@/core/page/OfflineStrip';
import { Page } from '@/core/page/Page';
import { PagedList } from '@/core/page/PagedList';
import { settings } from '@/core/settings';
import { Button } from '@/core/ui/Button';
import { CopyButton } from '@/core/ui/CopyButton';
import { choose } from '@/core/ui/dialogs/choose';
import { confirm, showBusyDialog, showMessageDialog, showSuccessDialog } from '@/core/ui/dialogs/messageDialog';
import { showActionSnackBar, showErrorSnackBar, showColoredSnackBar } from '@/core/ui/dialogs/snackBar';
import { AmountField } from '@/core/ui/forms/AmountField';
import { CheckField } from '@/core/ui/forms/CheckField';
import { ChoiceField } from '@/core/ui/forms/ChoiceField';
import { DateField } from '@/core/ui/forms/DateField';
import { FormField } from '@/core/ui/forms/FormField';
import { OtpCells } from '@/core/ui/forms/OtpCells';
import { PhotoField } from '@/core/ui/forms/PhotoField';
import { RadioField } from '@/core/ui/forms/RadioField';
import { useCountdown } from '@/core/ui/forms/useCountdown';
import { Icon, IconButton } from '@/core/ui/Icon';
import { icons, type IconName } from '@/core/ui/icons';
import { InfoRow } from '@/core/ui/InfoRow';
import { ListPlaceholder } from '@/core/ui/loading/ListPlaceholder';
import { LoadingIndicator } from '@/core/ui/loading/LoadingIndicator';
import { ProgressRing } from '@/core/ui/loading/ProgressRing';
import { EmptySlipView } from '@/core/ui/loading/statusViews';
import { LoginServiceButtons } from '@/core/ui/LoginServiceButtons';
import { MenuRow } from '@/core/ui/MenuRow';
import { Carousel } from '@/core/ui/pictures/Carousel';
import { showPicture } from '@/core/ui/pictures/showPicture';
import { UserAvatar } from '@/core/ui/pictures/UserAvatar';
import { KeyboardScroll } from '@/core/ui/scroll/KeyboardScroll';
import { TabBar, Tabs } from '@/core/ui/scroll/Tabs';
import { SharedCard } from '@/core/ui/SharedCard';
import { Text, type TextKind } from '@/core/ui/Text';
import { spacing } from '@/core/ui/theme';
import { DocumentButtons } from '@/core/web/DocumentButtons';

const nothing = () => undefined;
const picture = (name: string) => `${settings.webUrl}/media/${name}.svg`;

const kinds: TextKind[] = [
  'brandHeading',
  'heading',
  'subheading',
  'brandTitle',
  'title',
  'menu',
  'strong',
  'message',
  'value',
  'label',
  'note',
];

function Texts() {
  const t = useTexts();
  return (
    <>
      {kinds.map((kind) => (
        <Text key={kind} kind={kind}>
          {kind}: {t('login_or_register')}
        </Text>
      ))}
      {(['success', 'warning', 'danger', 'info'] as const).map((color) => (
        <Text key={color} color={color}>
          {color}: 1,250,000 {t('kyat')}
        </Text>
      ))}
      <View style={styles.icons}>
        {(Object.keys(icons) as IconName[]).map((name) => (
          <Icon key={name} name={name} />
        ))}
      </View>
    </>
  );
}

function Fields() {
  const t = useTexts();
  const [name, setName] = useState('Daw Khin Mar Oo');
  const [amount, setAmount] = useState('1250000');
  const [date, setDate] = useState('');
  const [gender, setGender] = useState<number>();
  const [agreed, setAgreed] = useState(false);
  const typed = { value: name, onChangeText: setName };
  return (
    <>
      <FormField label={t('name')} required icon="person" {...typed} />
      <FormField
        label={t('phone')}
        placeholder="09 450 123 456"
        keyboardType="phone-pad"
        prefix="+95"
        value=""
        onChangeText={nothing}
        hint={t('allow_otp')}
      />
      <FormField label={t('name')} password {...typed} />
      <FormField label={t('email')} {...typed} error={t('please_select')} />
      <AmountField
        label={t('amount')}
        value={amount}
        onChangeText={setAmount}
        end={
          <Text kind="value" color="quiet">
            {t('kyat')}
          </Text>
        }
      />
      <ChoiceField label={t('city')} value={undefined} placeholder={t('select_city')} onPress={nothing} />
      <ChoiceField label={t('city')} value="Yangon" onPress={nothing} disabled />
      <DateField
        label={t('dob')}
        value={date}
        onChangeText={setDate}
        min="1950-01-01"
        opensOn="1990-01-01"
        clearable
        required
      />
      <RadioField
        label={t('gender')}
        value={gender}
        onChange={setGender}
        options={[
          { value: 1, label: t('male') },
          { value: 2, label: t('female') },
        ]}
      />
      <CheckField label={t('login_or_register')} checked={agreed} onChange={setAgreed} />
      <FormField label={t('remark')} multiline {...typed} />
    </>
  );
}

function Codes() {
  const t = useTexts();
  const [code, setCode] = useState('');
  const [error, setError] = useState<string[]>([]);
  const [photo, setPhoto] = useState<PickedFile>();
  const again = useCountdown(20);
  return (
    <>
      <OtpCells label={t('please_otp')} value={code} onChangeText={setCode} error={error} />
      <Button label={t('confirm')} onPress={() => setError(code.length < 6 ? [t('require_otp')] : [])} />
      <Button
        look="outlined"
        label={`${again.text}  ${t('resend_otp')}`}
        disabled={again.left > 0}
        onPress={again.restart}
      />
      <PhotoField label={t('nrc_front')} value={photo} onChange={setPhoto} quality={0.8} required />
      <PhotoField
        label={t('nrc_back')}
        value={undefined}
        onChange={setPhoto}
        present={picture('Baho Road')}
        error={t('please_select')}
      />
    </>
  );
}

function Buttons() {
  const t = useTexts();
  return (
    <>
      {(['filled', 'outlined', 'plain'] as const).map((look) => (
        <View key={look} style={styles.gap}>
          <Button look={look} label={t('confirm')} onPress={nothing} />
          <Button look={look} label={t('download')} icon="download" onPress={nothing} />
          <View style={styles.row}>
            <Button look={look} label={t('delete')} color="danger" onPress={nothing} style={styles.grow} />
            <Button look={look} label={t('confirm')} disabled onPress={nothing} style={styles.grow} />
            <Button look={look} label={t('confirm')} busy onPress={nothing} style={styles.grow} />
          </View>
        </View>
      ))}
      <View style={styles.row}>
        {(['copy', 'share', 'reload'] as const).map((name) => (
          <IconButton key={name} name={name} label={name} onPress={nothing} />
        ))}
      </View>
      {[{}, { busy: true, fraction: 0.4 }, { saved: { place: 'Documents' } }].map((now, index) => (
        <DocumentButtons key={index} document={{ ...now, save: nothing, share: nothing }} />
      ))}
    </>
  );
}

function Cards() {
  const t = useTexts();
  const slides = ['Yangon', 'Bago', 'Mandalay'].map((title) => ({ title, image: picture(title) }));
  return (
    <View style={styles.wide}>
      <LoginServiceButtons message={t('login_or_register')} target="login" onPress={nothing} />
      <SharedCard>
        <InfoRow label={t('name')} value="Daw Khin Mar Oo" />
        <InfoRow label={t('amount')} value={`1,250,000 ${t('kyat')}`} color="brand" />
        <InfoRow label={t('address')} value="No. 24, 3rd floor, Bogyoke Aung San Road, Pabedan Township" />
        <InfoRow label={t('phone')} value="09 450 123 456">
          <CopyButton text="09450123456" />
        </InfoRow>
        <InfoRow label={t('remark')} value="null" />
      </SharedCard>
      <SharedCard onPress={nothing}>
        <View style={styles.row}>
          <UserAvatar address={picture('Khin Mar')} size={44} />
          <View style={styles.grow}>
            <Text kind="strong">Daw Khin Mar Oo</Text>
            <Text kind="note">{t('customer_info')}</Text>
          </View>
          <Icon name="chevron" color="quiet" />
        </View>
      </SharedCard>
      <SharedCard>
        <MenuRow icon="language" label={t('setting')} note={t('login_or_register')} onPress={nothing} />
        <MenuRow icon="logout" label={t('logout')} color="danger" onPress={nothing} />
      </SharedCard>
      <Carousel slides={slides} height={180} onPress={({ image }) => showPicture(image)} />
    </View>
  );
}

const rows = Array.from({ length: 8 }, (_, index) => ({ id: index, name: `D-10${index}` }));

function Lists() {
  const t = useTexts();
  const list = {
    result: { state: 'data' as const, data: {} },
    newest: undefined,
    askedAt: 0,
    missedAt: undefined,
    items: rows,
    more: 'failed' as const,
    refresh: async () => undefined,
    refreshAfter: async () => undefined,
    loadMore: async () => undefined,
    add: nothing,
    remove: nothing,
    countGone: nothing,
    replace: nothing,
    keys: rows.map(({ name }) => name),
    view: { current: null },
    showTop: () => false,
    reachTop: nothing,
    setInUse: nothing,
  };
  return (
    <>
      <OfflineStrip />
      <ListPlaceholder rows={3} />
      <View style={styles.row}>
        <LoadingIndicator />
        <ProgressRing fraction={0.42} size={80} />
      </View>
      <View style={styles.list}>
        <PagedList
          list={list}
          renderItem={({ name }) => (
            <SharedCard onPress={nothing}>
              <InfoRow label={t('name')} value={name} />
            </SharedCard>
          )}
        />
      </View>
    </>
  );
}

const errors: ErrorState[] = [
  'no_internet',
  'connection_timeout',
  'not_found',
  'server_error',
  'too_many_request',
  'no_login',
  'unknown_err',
];

function States() {
  const refused = {
    state: 'refused' as const,
    sender: 'customer' as const,
    message: 'Your account is waiting for approval.',
    target: 'send-request',
    answer: { result: '0', message: '', target: '', data: undefined },
  };
  return (
    <>
      <EmptySlipView />
      <AccessDeniedPage refused={refused} />
      {errors.map((error) => (
        <ErrorStateView
          key={error}
          failed={{ state: 'error', sender: 'customer', error, fields: {}, outcomeUnknown: false }}
          retry={nothing}
        />
      ))}
    </>
  );
}

function Messages() {
  const t = useTexts();
  const shown: Record<string, () => unknown> = {
    Question: () => confirm(t('send_again_question'), { yes: t('send_again') }),
    Success: () => showSuccessDialog(t('login_success')),
    Warning: () =>
      showMessageDialog({
        title: t('warning'),
        icon: 'expired',
        color: 'warning',
        message: t('outcome_unknown'),
        choices: [
          { label: t('close'), value: 0, look: 'outlined' },
          { label: t('take_a_look'), value: 1 },
        ],
      }),
    Busy: () => {
      const busy = showBusyDialog();
      setTimeout(busy.close, 2000);
    },
    'Short list': () =>
      choose({ title: t('gender'), items: [t('male'), t('female')], label: String, chosen: t('male') }),
    'Long list': () =>
      choose({
        title: t('select_city'),
        items: Array.from({ length: 40 }, (_, index) => `${t('city')} ${index + 1}`),
        label: String,
      }),
    'Coloured notice': () => showColoredSnackBar(t('login_or_register')),
    'Error notice': () => showErrorSnackBar(t('outcome_unknown')),
    'Notice with a button': () => showActionSnackBar(t('login_or_register'), { label: t('login'), onPress: nothing }),
  };
  return Object.entries(shown).map(([name, show]) => <Button key={name} look="outlined" label={name} onPress={show} />);
}

const sections: Record<string, () => ReactNode> = { Texts, Fields, Codes, Buttons, Cards, Lists, States, Messages };

/** Every shared view in all its states, for whoever works on them. */
export default function GalleryPage({ section = 'Texts' }: { section?: string }) {
  const names = Object.keys(sections);
  const [tab, setTab] = useState(Math.max(0, names.indexOf(section)));
  return (
    <Page
      title="Gallery"
      top={<TabBar titles={names} selected={tab} onSelect={setTab} />}
      actions={[{ icon: 'info', label: 'Information', onPress: nothing }]}
      scroll={false}
      padded={false}
    >
      <Tabs selected={tab} onSelect={setTab}>
        {Object.entries(sections).map(([name, Section]) => (
          <KeyboardScroll key={name} contentContainerStyle={styles.section}>
            <Section />
          </KeyboardScroll>
        ))}
      </Tabs>
    </Page>
  );
}

const styles = StyleSheet.create({
  section: { padding: spacing.large, gap: spacing.small },
  icons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.medium },
  gap: { gap: spacing.small },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.small },
  grow: { flex: 1 },
  wide: { marginHorizontal: -spacing.large },
  list: { height: 420 },
});
