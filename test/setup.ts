// What a phone and its build give the app, kept in memory.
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
// their own tests look at what is handed to them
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
// a press of a test reaches its control whatever lies over it; a journey taps twice in earnest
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
// the list's own test setup puts nothing in its place
jest.mock('@shopify/flash-list', () => jest.requireActual('@shopify/flash-list'));
// stores begin anew with each test
jest.mock('zustand', () => jest.requireActual('./stores'));
