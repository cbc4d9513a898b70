import assert from 'node:assert/strict';

import { journey } from './journey';

journey(
  'a guest reads on the web site, which can go back and close itself',
  { as: 'guest' },
  async ({ page, press, see, miss, goBack }) => {
    const site = page.frameLocator('iframe');
    await press('Petroleum market');
    await press('Fuel quality');
    await site.getByText('What octane means for your engine').click();
    await site.getByText('All about octane').waitFor();
    await see('Share');
    await goBack();
    await site.getByText('How to tell water in diesel').waitFor();
    await miss('Share');
    await goBack();
    await miss('Reload');

    await press('Report');
    await site.getByText('Close').click();
    await miss('Reload');
  },
);

journey('a guest reads a law and saves it', { as: 'guest' }, async ({ page, press, goBack }) => {
  for (const step of ['General information', 'Laws', 'Companies', 'Founding a company', 'View']) await press(step);
  await page.locator('canvas').first().waitFor();
  await goBack();
  const [saved] = await Promise.all([page.waitForEvent('download'), press('Download')]);
  assert.match(saved.suggestedFilename(), /\.pdf$/);
});
