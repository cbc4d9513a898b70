import { piecesOf } from './links';

test.each([
  ['See https://a.example/way?x=1#top.', ['https://a.example/way?x=1#top']],
  ['Old http://a.example stays as it is', ['http://a.example/']],
  ['Prices:shop.com/list, and www.shop.com', ['https://shop.com/list', 'https://www.shop.com/']],
  ['ဈေးနှုန်းhttps://a.example/ကြည့်ပါ', ['https://a.example/']],
  ['write to me@shop.com', []],
  ['intent://shop.com/#Intent;end tovalin://pay?to=https', []],
  ['javascript:alert(1)//x file:///data/token', []],
  ['javascript://shop.com/%0Aalert(1)', []],
  ['https://. 2.5 liters for 1.200', []],
])('the links in "%s"', (text, addresses) => {
  const pieces = piecesOf(text);
  expect(pieces.flatMap(({ address }) => address ?? [])).toEqual(addresses);
  expect(pieces.map((piece) => piece.text).join('')).toBe(text);
});

test('a text with thousands of dots does not block the phone', () => {
  const began = performance.now();
  piecesOf(`https://a.example/${'.'.repeat(100_000)}x`);
  // the search for links once took half a minute here, since it began anew at each dot
  expect(performance.now() - began).toBeLessThan(1000);
});
