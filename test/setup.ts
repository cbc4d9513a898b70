// Replaces the native modules of a phone, and the settings of its build.
jest.mock('expo-constants', () => {
  const { default: configure } = jest.requireActual<typeof import('../app.config')>('../app.config');
  return {
    __esModule: true,
    default: { expoConfig: configure({ config: jest.requireActual('../package.json') } as never) },
  };
});
jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('expo-secure-store', () => jest.requireActual('./phone'));
jest.mock('expo-notifications', () => ({}));
jest.mock('expo-crypto', () => jest.requireActual('./crypto'));
jest.mock('@preeternal/react-native-cookie-manager', () => ({
  __esModule: true,
  default: { clearAllStores: jest.fn(async () => true) },
}));
jest.mock('expo-file-system', () =>
  jest.requireActual<typeof import('./files')>('./files').asOnAndroid(jest.requireActual('expo-file-system')),
);
// web pages and PDFs are not drawn: their tests check the props of these views
jest.mock('react-native-webview', () => ({ __esModule: true, default: 'WebView' }));
jest.mock('@/core/web/PdfDocument', () => jest.requireActual('./PdfDocument'));
jest.mock('react-native-keyboard-controller', () => jest.requireActual('react-native-keyboard-controller/jest'));
jest.mock('react-native-gesture-handler', () => jest.requireActual('./gestures'));
jest.mock('react-native-reanimated', () => jest.requireActual('./gestures'));
jest.mock('react-native-zoom-toolkit', () => jest.requireActual('./gestures'));
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);
// In tests a press always reaches its control, so no shield is needed against double taps. Journeys test the real one.
jest.mock('@/core/ui/dialogs/TapShield', () => {
  const { useEffect } = jest.requireActual<typeof import('react')>('react');
  return {
    TapShield: ({ onGone }: { onGone?: () => void }) => {
      useEffect(() => onGone?.());
      return null;
    },
    doubleTapEnds: async () => undefined,
  };
});
// lets each test begin with new stores
jest.mock('zustand', () => jest.requireActual('./stores'));
