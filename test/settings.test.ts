import { readSettings, variableOf } from '../app.config';

test('a release uses no development settings, and its build names those that are missing', () => {
  expect(() => readSettings({ TOVALIN_RELEASE: '1', TOVALIN_SERVICE_URL: 'https://tovalin.example' })).toThrow(
    /: TOVALIN_WEB_URL, .*TOVALIN_CIPHER_KEY, TOVALIN_CIPHER_VECTOR/,
  );
  const given = Object.fromEntries(Object.keys(readSettings({})).map((name) => [variableOf(name), `my ${name}`]));
  expect(readSettings({ ...given, TOVALIN_RELEASE: '1' })).toMatchObject({
    serviceUrl: 'my serviceUrl',
    cipherKey: 'my cipherKey',
    pushApplication: 'my pushApplication',
  });
  expect(readSettings({ ...given, TOVALIN_RELEASE: '1', TOVALIN_MAP_TILES: undefined })).toMatchObject({
    mapTiles: '',
  });
});
