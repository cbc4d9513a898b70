import { useState } from 'react';

import type { PickedFile } from '@/core/device/files';
import { DateField } from '@/core/ui/DateField';
import { Page } from '@/core/ui/Page';
import { PhotoField } from '@/core/ui/PhotoField';

/** Every shared view in all its states, for whoever works on them. */
export default function GalleryPage() {
  const [date, setDate] = useState('');
  const [photo, setPhoto] = useState<PickedFile>();
  return (
    <Page title="Gallery">
      <DateField label="Date of birth" value={date} onChangeText={setDate} min="1950-01-01" max="2026-10-01" opensOn="1990-01-01" clearable required />
      <PhotoField label="Front of the card" value={photo} onChange={setPhoto} quality={0.8} required />
      <PhotoField label="Front of the card" value={undefined} onChange={setPhoto} quality={0.8} required present="http://localhost:8081/assets/?unstable_path=.%2Fassets%2Fimages%2Fuser.png" error="Please choose a photo" />
    </Page>
  );
}
