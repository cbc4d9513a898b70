import { StyleSheet, View } from 'react-native';

import { customer } from '@/core/api/client';
import { path } from '@/core/api/path';
import { phrase, type Translate, useTexts } from '@/core/i18n/texts';
import { replacePage } from '@/core/navigation/navigation';
import { usePageKey } from '@/core/navigation/usePageKey';
import { Page } from '@/core/page/Page';
import { RequestButton } from '@/core/page/RequestButton';
import { plainPhone } from '@/core/phone';
import type { AfterLogin } from '@/core/session/login';
import { Button } from '@/core/ui/Button';
import { FormField } from '@/core/ui/forms/FormField';
import { useFields } from '@/core/ui/forms/useFields';
import { spacing } from '@/core/ui/theme';
import { BrandLogo, NewPasswordFields, PhoneField, checkSamePasswords } from './formParts';
import { TermsConsent, type TermsKind } from './TermsConsent';

type Brand = {
  name: (t: Translate) => string;
  event: string;
  terms: TermsKind;
  login: 'CustomerLoginPage' | 'KelmLoginPage';
};

const brands = {
  tovalin: { name: () => 'Tovalin', event: 'MyTovalinRegisterPage', terms: 'wholesale', login: 'CustomerLoginPage' },
  kelm: { name: (t) => t('kelm'), event: 'kelm_register_page', terms: 'customer', login: 'KelmLoginPage' },
} satisfies Record<string, Brand>;

/** Makes a guest a customer; the code that follows signs the new customer in. */
export default function RegisterPage({ brand, target, pendingItem }: AfterLogin & { brand: keyof typeof brands }) {
  const t = useTexts();
  const page = usePageKey();
  const { name, event, terms, login }: Brand = brands[brand];
  const form = useFields({ name: '', phone: '', password: '', cpassword: '', term_conditions: false });
  const { values } = form;

  const phone = plainPhone(`09${values.phone}`);
  const send = () => {
    if (!checkSamePasswords(form)) return undefined;
    return customer.post(path`register?=`, {
      name: values.name,
      phone: values.phone && phone,
      password: values.password,
      term_conditions: values.term_conditions ? 1 : '',
    });
  };

  return (
    <Page title={phrase(name(t), t('registration'))} event={event}>
      <BrandLogo name={brand} />
      <FormField
        label={t('name')}
        required
        icon="person"
        autoCapitalize="words"
        autoComplete="name"
        {...form.field('name')}
      />
      <PhoneField label={t('phone')} required {...form.field('phone')} />
      <NewPasswordFields password={form.field('password')} repeated={form.field('cpassword')} />
      <TermsConsent kind={terms} {...form.choice('term_conditions')} />
      <View style={styles.buttons}>
        <Button
          label={t('tlogin')}
          look="outlined"
          onPress={() => replacePage(page, login, { target, pendingItem })}
          style={styles.button}
        />
        <RequestButton
          label={t('register')}
          send={send}
          onSuccess={() => replacePage(page, 'OtpPage', { after: 'registration', phone, target, pendingItem })}
          {...form.refusals}
          blocking
          style={styles.button}
        />
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: spacing.small },
  button: { flex: 1 },
});
