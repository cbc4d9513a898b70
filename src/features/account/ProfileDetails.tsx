import { StyleSheet, View } from 'react-native';

import { phrase, useTexts } from '@/core/i18n/texts';
import type { CustomerProfile } from '@/core/session/records';
import { isBlank } from '@/core/text';
import { InfoRow } from '@/core/ui/InfoRow';
import { Picture } from '@/core/ui/pictures/Picture';
import { SharedCard } from '@/core/ui/SharedCard';
import { Text } from '@/core/ui/Text';
import { spacing, useColors } from '@/core/ui/theme';

export function ProfileDetails({ profile }: { profile: CustomerProfile }) {
  const t = useTexts();
  const { line } = useColors();
  return (
    <SharedCard>
      <Text kind="menu">{t('user_detail')}</Text>
      <InfoRow label={t('username')} value={profile.name} />
      <InfoRow label={t('bio')} value={profile.bio} />
      <InfoRow label={t('type_pro')} value={profile.type} />
      <InfoRow label={t('company_name')} value={profile.company_name} />
      <InfoRow label={t('company_email')} value={profile.company_email} />
      <InfoRow label={phrase(t('email'), t('address'))} value={profile.email} />
      <InfoRow label={t('phone')} value={profile.phone} />
      <InfoRow label={t('nrc')} value={profile.nrc_no} />
      <InfoRow label={t('gender')} value={profile.gender} />
      <InfoRow label={t('dob')} value={profile.dob} />
      <InfoRow label={t('city')} value={profile.city} />
      <InfoRow label={t('address')} value={profile.address} />
      <InfoRow label={t('contact_phone')} value={profile.contact_phone} />
      <InfoRow label={t('contact_email')} value={profile.contact_email} />
      <InfoRow label={t('contact_address')} value={profile.company_address} />
      <View style={styles.logoRow}>
        <Text kind="label" style={styles.label}>
          {t('invoice_logo')}
        </Text>
        {isBlank(profile.report_logo) ? (
          <Text kind="value">-</Text>
        ) : (
          <Picture address={profile.report_logo} style={[styles.logo, { borderColor: line }]} />
        )}
      </View>
    </SharedCard>
  );
}

const styles = StyleSheet.create({
  logoRow: { flexDirection: 'row', alignItems: 'center', gap: spacing.medium, paddingVertical: spacing.tiny },
  label: { flex: 1 },
  logo: { width: 60, height: 60, borderWidth: StyleSheet.hairlineWidth },
});
