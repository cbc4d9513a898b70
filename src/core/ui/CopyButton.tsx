import { useTexts } from '../i18n/texts';
import { isBlank } from '../text';
import { copyText } from './dialogs/copyText';
import { IconButton } from './Icon';

/** Copies what stands beside it, such as the number of an account; nothing where that is not known. */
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
