import { screen, type RenderResult } from '@testing-library/react-native';
import { StyleSheet, type ViewStyle } from 'react-native';
import * as SafeArea from 'react-native-safe-area-context';

import { openApp, see } from '../../../test/app';

type View = ReturnType<RenderResult['getByText']>;
type Styled = { style?: ViewStyle; contentContainerStyle?: ViewStyle };

/** The room that is left below a view, at the end of whatever it stands in. */
function roomBelow(view: View | null): number {
  if (!view) return 0;
  const { style, contentContainerStyle } = view.props as Styled;
  const room = [style, contentContainerStyle].map((one) => Number(StyleSheet.flatten(one)?.paddingBottom ?? 0));
  return Math.max(...room) + roomBelow(view.parent);
}

test.each([
  ['a page that scrolls', 'CashInAmountPage', 'Generate QR code'],
  ['a tab that scrolls by itself', 'DepositTransferPage', 'Continue'],
  ['a list on a page', 'CityPickerPage', 'Bago'],
] as const)("the end of %s is not hidden by the phone's own buttons", async (_, page, last) => {
  jest.spyOn(SafeArea, 'useSafeAreaInsets').mockReturnValue({ top: 0, right: 0, bottom: 48, left: 0 });
  await openApp({ as: 'wallet', page: [page] });
  await see(last);
  expect(roomBelow(screen.getByText(last))).toBeGreaterThanOrEqual(48);
});
