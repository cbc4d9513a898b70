import { Linking } from 'react-native';

import { miss, openApp, press, screen, see, type, waitFor } from '../../../test/app';

test('agents can be searched by city and by name, called, and shown on the map', async () => {
  const { service } = await openApp({ page: ['AgentDirectoryPage'], as: 'wallet' });
  const asked = () => service.last('gift/fai-agent').query;
  await see('Aung Min Thu');
  expect(asked()).toMatchObject({ city_id: '' });
  await press('City: Choose city');
  await press('Mandalay');
  await see('Mingalar Pharmacy');
  await miss('Aung Min Thu');
  expect(asked()).toEqual({ city_id: '2' });

  await type('Search', 'lotus');
  await press('Search the list');
  await miss('Mingalar Pharmacy');
  expect(asked()).toEqual({ search: 'lotus', city_id: '2' });
  // the fields above the list show what it was loaded with
  await see('City: Mandalay');
  screen.getByDisplayValue('lotus');
  await press('Clear');
  await see('City: Choose city');
  screen.getByDisplayValue('lotus');
  await waitFor(() => expect(asked()).toEqual({ search: 'lotus' }));
  await press('Reload');
  await see('Aung Min Thu');
  expect(screen.queryByDisplayValue('lotus')).toBeNull();

  const opened = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  await press('Khin Mar Lar');
  await press('Call agent');
  await press('Show on map');
  await waitFor(() => expect(opened).toHaveBeenCalledTimes(2));
  expect(opened.mock.calls.flat()).toEqual([
    'tel:09250098765',
    expect.stringMatching(/^geo:21\.\d+,96\.\d+\?q=.*\(Khin%20Mar%20Lar\)$/),
  ]);
});

const agent = {
  name: 'U Ba',
  email: undefined,
  city: '-',
  address: 'null',
  latitude: 'null',
  longitude: '',
  profile: undefined,
};
test.each([
  ['959250098765', 'tel:+959250098765'],
  ['+959250098765', 'tel:+959250098765'],
  ['09 250 098 765', 'tel:09%20250%20098%20765'],
  ['-', undefined],
])('an agent without phone, place or details has no buttons for them: phone %s', async (phone, called) => {
  const opened = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  await openApp({ page: ['AgentDetailPage', { agent: { ...agent, phone } }], as: 'wallet' });
  await see('U Ba');
  expect(['Agent details', 'Show on map', 'Call agent'].filter((text) => screen.queryByText(text))).toEqual(
    called ? ['Call agent'] : [],
  );
  if (called) await press('Call agent');
  expect(opened.mock.calls).toEqual(called ? [[called]] : []);
});
