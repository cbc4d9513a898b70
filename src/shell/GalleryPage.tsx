import { useState, type ReactNode } from 'react';

import type { PickedFile } from '@/core/device/files';
import { AmountField } from '@/core/ui/AmountField';
import { Button } from '@/core/ui/Button';
import { Carousel } from '@/core/ui/Carousel';
import { CompanyLocationMap } from '@/core/ui/CompanyLocationMap';
import { copyText } from '@/core/ui/copyText';
import { showCustomerInfo } from '@/core/ui/customerInfo';
import { showPicture } from '@/core/ui/showPicture';
import { DateField } from '@/core/ui/DateField';
import { KeyboardScroll } from '@/core/ui/KeyboardScroll';
import { OtpCells } from '@/core/ui/OtpCells';
import { Page } from '@/core/ui/Page';
import { PhotoField } from '@/core/ui/PhotoField';
import { TabBar, Tabs } from '@/core/ui/Tabs';
import { spacing } from '@/core/ui/theme';
import { useCountdown } from '@/core/ui/useCountdown';
import { settings } from '@/core/settings';

const picture = (name: string) => `${settings.webUrl}/media/${name}.svg`;

function Fields() {
  const [amount, setAmount] = useState('');
  const [code, setCode] = useState('');
  const [codeError, setCodeError] = useState<string[]>([]);
  const resend = useCountdown(5);
  const [date, setDate] = useState('');
  const [photo, setPhoto] = useState<PickedFile>();
  return (
    <>
      <AmountField label="Amount" value={amount} onChangeText={setAmount} hint={`Sent as ${amount}`} required />
      <OtpCells label="Code" value={code} onChangeText={setCode} error={codeError} />
      <Button label="Confirm" onPress={() => setCodeError(code.length < 6 ? ['Please enter the complete code'] : [])} />
      <Button look="outlined" label={`${resend.text}  Resend code`} disabled={resend.left > 0} onPress={resend.restart} />
      <DateField label="Date of birth" value={date} onChangeText={setDate} min="1950-01-01" max="2026-10-01" opensOn="1990-01-01" clearable required />
      <PhotoField label="Front of the card" value={photo} onChange={setPhoto} quality={0.8} required />
      <PhotoField label="Front of the card" value={undefined} onChange={setPhoto} quality={0.8} required present={picture('Baho Road')} error="Please choose a photo" />
    </>
  );
}

function Pictures() {
  const slides = ['Yangon', 'Bago', 'Mandalay'].map((title) => ({ title, image: picture(title) }));
  return (
    <>
      <Carousel slides={slides} height={190} interval={2000} onPress={({ image }) => void showPicture(image)} />
      <Button label="Copy" icon="copy" onPress={() => void copyText('0912 3456 7890')} />
      <Button label="Copy a number" icon="copy" onPress={() => void copyText('0912 3456 7890', { shown: '0912 3456 7890' })} />
      <Button label="Customer" icon="person" onPress={() => void showCustomerInfo({ name: 'Daw Khin Mar Oo', email: 'khinmaroo@tovalin.example', phone: '09 450 123 456', address: 'No. 24, 3rd floor, Bogyoke Aung San Road, Pabedan Township', city: 'null' })} />
      <CompanyLocationMap />
    </>
  );
}

const sections: Record<string, () => ReactNode> = { Fields, Pictures, Buttons: Fields, Cards: Fields, Lists: Fields, Status: Fields };

/** Every shared view in all its states, for whoever works on them. */
export default function GalleryPage({ section = 'Fields' }: { section?: string }) {
  const [tab, setTab] = useState(Object.keys(sections).indexOf(section));
  return (
    <Page title="Gallery" top={<TabBar titles={Object.keys(sections)} selected={tab} onSelect={setTab} />} scroll={false} padded={false}>
      <Tabs selected={tab} onSelect={setTab}>
        {Object.entries(sections).map(([name, Section]) => <KeyboardScroll key={name} contentContainerStyle={{ padding: spacing.large }}><Section /></KeyboardScroll>)}
      </Tabs>
    </Page>
  );
}
