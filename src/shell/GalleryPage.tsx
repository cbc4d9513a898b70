import { useState, type ReactNode } from 'react';

import type { PickedFile } from '@/core/device/files';
import { Carousel } from '@/core/ui/Carousel';
import { DateField } from '@/core/ui/DateField';
import { KeyboardScroll } from '@/core/ui/KeyboardScroll';
import { Page } from '@/core/ui/Page';
import { PhotoField } from '@/core/ui/PhotoField';
import { TabBar, Tabs } from '@/core/ui/Tabs';
import { spacing } from '@/core/ui/theme';
import { settings } from '@/core/settings';

const picture = (name: string) => `${settings.webUrl}/media/${name}.svg`;

function Fields() {
  const [date, setDate] = useState('');
  const [photo, setPhoto] = useState<PickedFile>();
  return (
    <>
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
      <Carousel slides={slides} height={190} interval={2000} onPress={() => undefined} />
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
