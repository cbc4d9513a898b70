import { act, screen, waitFor, type RenderResult } from '@testing-library/react-native';
import { StyleSheet, type ViewStyle } from 'react-native';
import * as SafeArea from 'react-native-safe-area-context';
import WebView from 'react-native-webview';

import { pushPage } from '@/core/navigation/navigation';
import { openApp, see } from '../../../test/app';

type View = ReturnType<RenderResult['getByText']>;
type Styled = { style?: ViewStyle; contentContainerStyle?: ViewStyle };

/** The sum of all paddings and margins below a view, its own and those of its parents. */
function roomBelow(view: View | null): number {
  if (!view) return 0;
  const { style, contentContainerStyle } = view.props as Styled;
  const room = [style, contentContainerStyle].map((one) => {
    const { paddingBottom, marginBottom } = StyleSheet.flatten(one) ?? {};
    return Number(paddingBottom ?? marginBottom ?? 0);
  });
  return Math.max(...room) + roomBelow(view.parent);
}

beforeEach(() => jest.spyOn(SafeArea, 'useSafeAreaInsets').mockReturnValue({ top: 0, right: 0, bottom: 48, left: 0 }));

test.each([
  ['a page that scrolls', 'CashInAmountPage', 'Generate QR code'],
  ['a tab that scrolls by itself', 'DepositTransferPage', 'Continue'],
  ['a list on a page', 'CityPickerPage', 'Bago'],
] as const)("the end of %s is not hidden by the phone's own buttons", async (_, page, last) => {
  await openApp({ as: 'wallet', page: [page] });
  await see(last);
  expect(roomBelow(screen.getByText(last))).toBeGreaterThanOrEqual(48);
});

test("the end of a web page or a document is not hidden by the phone's own buttons", async () => {
  await openApp({ page: ['StockBalanceWebView'] });
  const webPage = await waitFor(() => screen.UNSAFE_getByType(WebView));
  expect(roomBelow(webPage)).toBeGreaterThanOrEqual(48);
  await act(async () => void pushPage('PdfFullScreenPage', { address: 'https://tovalin.example/A.pdf', title: 'A' }));
  expect(roomBelow(await see(/A.pdf/))).toBeGreaterThanOrEqual(48);
});

test('a camera at the side of an unfolded phone covers no page', async () => {
  jest.spyOn(SafeArea, 'useSafeAreaInsets').mockReturnValue({ top: 0, right: 0, bottom: 0, left: 40 });
  await openApp();
  let view: View | null = await see('Other services');
  while (view && StyleSheet.flatten((view.props as Styled).style)?.paddingLeft !== 40) view = view.parent;
  expect(view).not.toBeNull();
});
