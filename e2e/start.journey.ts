import assert from 'node:assert/strict';

import type { LanguageCode } from '@/core/i18n/language';
import { journey } from './journey';

const letters: Record<LanguageCode, RegExp> = {
  en: /[a-z]{3}/,
  uni: /[\u1000-\u109f]{3}/,
  mm: /[\u1000-\u109f]{3}/,
  zh: /[\u4e00-\u9fff]{2}/,
};

for (const [language, written] of Object.entries(letters) as [LanguageCode, RegExp][]) {
  journey(`home opens in ${language}`, { language, dark: language === 'zh' }, async ({ page, see }) => {
    await see('Tovalin');
    await page.waitForFunction((pattern) => new RegExp(pattern).test(document.body.innerText), written.source);
    const background = await page.evaluate(() =>
      document
        .elementsFromPoint(2, 400)
        .map((box) => getComputedStyle(box).backgroundColor)
        .find((color) => color !== 'rgba(0, 0, 0, 0)'),
    );
    assert.equal(background, language === 'zh' ? 'rgb(20, 29, 38)' : 'rgb(255, 255, 255)');
  });
}

journey(
  'the browser goes back: first out of a dialog, then page by page to home',
  {},
  async ({ page, press, see, miss, goBack }) => {
    await press('Profile');
    await press('Log out');
    await see('Are you sure you want to log out?');
    await goBack();
    await miss('Are you sure you want to log out?');
    await see('User details');
    await goBack();
    await see('Petrol station retail');
    assert.equal(await page.evaluate(() => (history.state as { depth: number }).depth), 1);
    await press('Travel and tours');
    await see('Kelm Hotel');
    await goBack();
    await miss('Kelm Hotel');
    await goBack();
    await press('No');
    await see('Petrol station retail');
  },
);
