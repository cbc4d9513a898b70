/**
 * Takes the picture at the head of the README: home, an order, the wallet and the community, side by side.
 *
 *   npx tsx scripts/portrait.ts
 */
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { launch } from '../e2e/browser';
import { buildApp } from '../e2e/build';
import { travel, type Journey } from '../e2e/journey';
import { orderFiles } from '../service/features/orderFiles';

/** How to get to each page, up to the text that appears there last. */
const ways: ((on: Journey) => Promise<void>)[] = [
  ({ see }) => see('Petrol station retail'),
  async ({ press, see, service }) => {
    const { number } = orderFiles(service.people).find(({ kind }) => kind === 'retail')!;
    await press('Petrol station retail');
    await press('Order history');
    await press(`#${number}`);
    await see('Invoice');
  },
  async ({ press, see }) => {
    await press('Payment service');
    await see('1,250,000 kyat');
  },
  async ({ press, see }) => {
    await press('Business news');
    await see('Create a new post');
  },
];

async function takePortrait() {
  const folder = buildApp();
  const browser = await launch();
  const pictures: string[] = [];
  for (const way of ways)
    await travel(
      browser,
      folder,
      {
        phone: { as: ['customer', 'wallet'] },
        way: async (on) => {
          await way(on);
          await on.page.waitForFunction(() => [...document.images].every(({ complete }) => complete));
          // the page that opens is animated
          await on.page.waitForTimeout(1500);
          pictures.push((await on.page.screenshot()).toString('base64'));
        },
      },
      join(tmpdir(), 'portrait.png'),
    );
  const sheet = await browser.newPage({ viewport: { width: 1700, height: 900 } });
  await sheet.setContent(
    `<style>body { margin: 0; display: inline-flex; gap: 24px } img { border-radius: 24px; border: 1px solid #8888 }</style>
    ${pictures.map((picture) => `<img src="data:image/png;base64,${picture}">`).join('')}`,
  );
  await sheet.locator('body').screenshot({ path: 'assets/readme.png', omitBackground: true });
  await browser.close();
}

void takePortrait();
