import { act, fireEvent } from '@testing-library/react-native';

import { pages } from '@/shell/pages';
import { miss, openApp, press, see, seePage } from '../../../../test/app';
import { path } from '../../api/path';
import { answer, listOf, record, text } from '../../api/record';
import { pushPage } from '../../navigation/navigation';
import { page } from '../../navigation/pages';
import { chooseLoaded } from '../../page/chooseLoaded';
import { ChoiceField } from '../forms/ChoiceField';
import { PhotoField } from '../forms/PhotoField';
import { showColoredSnackBar } from './snackBar';

const Cities = answer(listOf(record({ name: text })));
const ask = () =>
  chooseLoaded({ title: 'All cities', path: path`cities`, reader: Cities, label: ({ name }) => name ?? '' });
const Shop = () => (
  <>
    <ChoiceField label="City" value="" onPress={ask} />
    <PhotoField label="ID card" value={undefined} onChange={() => undefined} />
  </>
);
const shop = page(async () => ({ default: Shop }));
Object.assign(pages, { HomePage: shop, ShopPage: shop });

test.each([
  ['Go Back', 'ShopPage', { status: 429 }],
  ['BACK TO HOME', 'HomePage', { body: { result: 0, message: 'Ask for access', target: 'send-request' } }],
])('"%s" in a sheet that could not load closes the sheet alone', async (button, over, oddity) => {
  const { service } = await openApp();
  service.answer('cities', oddity);
  await act(async () => void pushPage(over as never));
  await press('City: Please select');
  await press(button);
  await miss('All cities');
  await seePage(over);
});

test('a sheet takes away the notice that shows; one that comes while it is open stays', async () => {
  const { service } = await openApp();
  service.answer('cities', { body: { result: 1, data: [{ name: 'Bago' }] } });
  await act(async () => showColoredSnackBar('Read already'));
  await see('Read already');
  await press('City: Please select');
  await see('Bago');
  await miss('Read already');
  await act(async () => showColoredSnackBar('Just come'));
  await see('Just come');
});

test.each([
  ['City: Please select', 'All cities'],
  ['ID card: Select photo', 'Photo'],
])('both taps of two on "%s" open one sheet', async (label, title) => {
  const { service } = await openApp();
  service.answer('cities', { body: { result: 1, data: [{ name: 'Bago' }] } });
  const field = await see(label);
  await act(async () => {
    fireEvent.press(field);
    fireEvent.press(field);
  });
  await see(title);
  await press('Close');
  await miss(title);
});
