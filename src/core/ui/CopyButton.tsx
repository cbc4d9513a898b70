import { useTexts } from '../i18n/texts';
import { isBlank } from '../text';
import { copyText } from './dialogs/copyText';
import { IconButton } from './Icon';

/** Copies the text beside it, such as an account number. Renders nothing if there is no text. */
export function CopyButton({ text }: { text: string | undefined }) {
  const t = useTexts();
  if (isBlank(text)) return null;
  return (
    <IconButton
      name="copy"
      color="brand"
      label={`${t('copy')} ${text}`}
      onPress={() => copyText(text, { shown: text })}
    />
  );
}
