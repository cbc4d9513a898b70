import { phrase } from './texts';

test.each([
  ['Rice trading', ['Rice', 'Trading']],
  ['Seller e-mail', ['Seller', 'E-mail']],
  ['New DO history', ['New', 'DO history']],
  ['大米贸易', ['大米', '贸易']],
  ['7 天赊购价', ['7 天', '赊购价']],
  ['代理商 Portal 登录', ['代理商 Portal', '登录']],
] as [string, [string, ...string[]]][])('several texts are joined into one phrase: %s', (read, texts) => {
  expect(phrase(...texts)).toBe(read);
});
