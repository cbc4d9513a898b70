import assert from 'node:assert/strict';

import { orderFiles } from '../service/features/orderFiles';
import { journey } from './journey';

journey(
  'a customer finds an order, reads what it costs, saves its invoice and sends a pay slip',
  {},
  async ({ page, press, see, goBack, service }) => {
    const order = orderFiles(service.people).find(({ kind }) => kind === 'retail')!;
    await press('Petrol station retail');
    await press('Order history');
    await press(`#${order.number}`);
    await press('Proforma invoice');
    await page.frameLocator('iframe').getByText('Diesel, 1,800 L').waitFor();
    await goBack();
    await press('Invoice');
    await page.locator('canvas').first().waitFor();
    const [saved] = await Promise.all([page.waitForEvent('download'), press('Download')]);
    assert.equal(saved.suggestedFilename(), 'invoice.pdf');

    await press('Pay slip');
    const [chooser] = await Promise.all([page.waitForEvent('filechooser'), press('Choose file')]);
    await chooser.setFiles('assets/images/tovalin_logo.png');
    await see('File chosen');
    await press('Upload');
    await press('#PS-1');
    await page.waitForFunction(() =>
      [...document.images].some(({ src, naturalWidth }) => src.includes('/uploads/') && naturalWidth > 0),
    );
    await press('Close');
    await press("Seller's bank accounts");
    await see('Ayar Bank');
  },
);
