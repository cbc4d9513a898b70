import { useState } from 'react';

import { DateField } from '@/core/ui/DateField';
import { Page } from '@/core/ui/Page';

/** Every shared view in all its states, for whoever works on them. */
export default function GalleryPage() {
  const [date, setDate] = useState('');
  return (
    <Page title="Gallery">
      <DateField label="Date of birth" value={date} onChange={setDate} min="1950-01-01" max="2026-10-01" opensOn="1990-01-01" clearable required />
    </Page>
  );
}
