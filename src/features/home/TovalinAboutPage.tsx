import { StyleSheet } from 'react-native';

import { useTexts } from '@/core/i18n/texts';
import { Page } from '@/core/page/Page';
import { SharedCard } from '@/core/ui/SharedCard';
import { Text } from '@/core/ui/Text';
import { spacing } from '@/core/ui/theme';

// in Myanmar, whatever the app's language is
const story =
  'ယခုခေတ်တွင် Digital နည်းပညာ အသုံးချမှု ထွန်းကား ကျယ်ပြန့်လာသည်နှင့်အညီ ကဏ္ဍ အသီးသီး ၌ နည်းပညာပိုင်းဆိုင်ရာ အသုံးချမှု ဖွံ့ဖြိုးတိုးတက်လာစေရန် ဆောင်ရွက်လာကြရာ ကျွန်ုပ်တို့ Tovalin Myanmar Company သည်လည်း ကျွနိုပ်တို့၏ ကုန်ပစ္စည်းများ၊ ဝန်ဆောင်မှုများ ရောင်းဝယ်ဖြန့်ဖြုးရေးကဏ္ဍ တွင် မိမိတို့၏ Customer များ လွယ်ကူချောမွေ့စေရန် ရည်ရွယ်၍ ကျွနိုပ်တို့၏ လုပ်ငန်းများတွင် Technology Development များ စတင်လုပ်ဆောင်လျှက် ရှိပါသည်။';

export default function TovalinAboutPage() {
  const t = useTexts();
  return (
    <Page title={t('about_us')} event="TovalinAboutUsPage" padded={false}>
      <SharedCard style={styles.card}>
        <Text kind="heading" accessibilityRole="header">
          {t('about_us')}
        </Text>
        <Text style={styles.story}>{story}</Text>
      </SharedCard>
    </Page>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.small, padding: spacing.large },
  story: { lineHeight: 28 },
});
