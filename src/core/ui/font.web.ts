import regular from '@expo-google-fonts/noto-sans-myanmar/400Regular/NotoSansMyanmar_400Regular.ttf';
import bold from '@expo-google-fonts/noto-sans-myanmar/700Bold/NotoSansMyanmar_700Bold.ttf';
import { Asset } from 'expo-asset';

export const myanmarFont = 'Pyidaungsu';

// the browser fetches a weight when a text first needs it and shows its own font until then
const face = (file: number, weight: number) =>
  `@font-face { font-family: ${myanmarFont}; font-weight: ${weight}; font-display: swap; src: url(${Asset.fromModule(file).uri}); }`;
const style = document.createElement('style');
style.textContent = face(regular, 400) + face(bold, 700);
document.head.append(style);
