import assert from 'node:assert/strict';

import { writeDocument } from '../service/documents';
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
    // a browser that cannot share copies the address
    await press('Share');
    await see('Copied http://localhost:4000/webview/blog/fuel_quality/detail/octane');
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

journey(
  'a web page speaks to the app also when a form has opened it, and its PDF opens in the app',
  { as: 'guest' },
  async ({ page, press, see, miss, goBack, service }) => {
    const site = page.frameLocator('iframe');
    service.answer('GET webview/blog/fuel_quality', {
      body: '<a href="/files/Report.pdf">Report</a><form method="post" action="/webview/ask"><input name="liters"><button>Ask</button></form>',
    });
    service.answer('POST webview/ask', {
      body: `<button onclick="jsfunc1.postMessage('success')">Thank you</button>`,
    });
    await press('Petroleum market');
    await press('Fuel quality');
    await site.getByText('Report').click();
    await see('Report.pdf');
    await page.locator('canvas').first().waitFor();
    await goBack();
    await site.locator('input').fill('1200');
    const [asked] = await Promise.all([page.waitForRequest('**/webview/ask'), site.getByText('Ask').click()]);
    assert.match(asked.postData() ?? '', /name="liters"\s+1200/);
    await site.getByText('Thank you').click();
    await miss('Reload');
  },
);

journey(
  'a PDF that asks for a password, and one whose first page is damaged, can be tried again',
  { as: 'guest' },
  async ({ page, press, see, goBack, service }) => {
    const mark = `<${'00'.repeat(32)}>`;
    const whole = writeDocument('Report');
    const broken = {
      Locked: whole.replace(
        '/Root',
        `/Encrypt << /Filter /Standard /V 1 /R 2 /P -4 /O ${mark} /U ${mark} >> /ID [<00> <00>] /Root`,
      ),
      Damaged: whole.replace('/Kids [5', '/Kids [0'),
    };
    service.answer('GET webview/blog/fuel_quality', {
      body: Object.keys(broken)
        .map((name) => `<a href="/files/${name}.pdf">${name}</a>`)
        .join(' '),
    });
    await press('Petroleum market');
    await press('Fuel quality');
    for (const [name, body] of Object.entries(broken)) {
      const mend = service.answer(`GET /files/${name}.pdf`, { body });
      await page.frameLocator('iframe').getByText(name).click();
      await see('Try Again');
      mend();
      await press('Try Again');
      await page.locator('canvas').first().waitFor();
      await goBack();
    }
  },
);

journey(
  'a Chinese PDF that brings no font of its own can be read',
  { as: 'guest' },
  async ({ page, press, service }) => {
    // read in this font's encoding, each two Latin letters of the text are a Chinese one
    const body = writeDocument('Report', 1).replace(
      '/Type1 /BaseFont /Helvetica ',
      '/Type0 /BaseFont /STSong-Light /Encoding /UniGB-UCS2-H /DescendantFonts [<< /Type /Font /Subtype /CIDFontType0 /BaseFont /STSong-Light /CIDSystemInfo << /Registry (Adobe) /Ordering (GB1) /Supplement 4 >> /FontDescriptor << /Type /FontDescriptor /FontName /STSong-Light /Flags 6 >> >>] ',
    );
    service.answer('GET webview/blog/fuel_quality', { body: '<a href="/files/Report.pdf">Report</a>' });
    service.answer('GET /files/Report.pdf', { body });
    await press('Petroleum market');
    await press('Fuel quality');
    await page.frameLocator('iframe').getByText('Report').click();
    // only the text in this font is nearly black
    await page.waitForFunction(() => {
      const canvas = document.querySelector('canvas');
      const dots = canvas?.getContext('2d')?.getImageData(0, 0, canvas.width, canvas.height).data ?? [];
      return dots.some((_, at) => at % 4 === 0 && dots[at + 3] === 255 && Math.max(...dots.slice(at, at + 3)) < 60);
    });
  },
);

journey('a guest reads a law and saves it', { as: 'guest' }, async ({ page, press, goBack }) => {
  // as in the web view of a phone that is never updated
  await page.evaluate('delete globalThis.structuredClone');
  for (const step of ['General information', 'Laws', 'Companies', 'Founding a company', 'View']) await press(step);
  await page.locator('canvas').first().waitFor();
  await goBack();
  const [saved] = await Promise.all([page.waitForEvent('download'), press('Download')]);
  assert.match(saved.suggestedFilename(), /\.pdf$/);
});
