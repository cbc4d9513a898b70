import { useEffect, useState } from 'react';
import { Text } from 'react-native';

type Props = { read: () => Promise<string>; onShown: () => Promise<void>; onBroken: () => Promise<void> };

/** Replaces the PDF view, which needs a browser's canvas: shows the file as text. A file that says "broken" fails. */
export default function PdfDocument({ read, onShown, onBroken }: Props) {
  const [content, setContent] = useState('');
  useEffect(() => {
    void read().then(async (file) => {
      const text = atob(file.split('base64,')[1] ?? '');
      setContent(text);
      await (text.includes('broken') ? onBroken() : onShown());
    });
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [read]);
  return <Text>{content}</Text>;
}
