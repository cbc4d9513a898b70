import { journey } from './journey';

journey(
  'a customer asks for a delivery order, and finds it by the code that is printed on it',
  {},
  async ({ page, press, see, scan, goBack }) => {
    const site = page.frameLocator('iframe');
    await press('Profile');
    await press('My orders');
    await press('Door to door');
    await page.getByText(/^#D-.*-0041$/).click();
    await press('DO requisitions');
    await see('No DO requisitions');
    await press('New DO');
    await site.getByLabel('Liters').fill('900');
    await site.getByLabel('Truck number').fill('YGN 7A-1234');
    await site.getByText('Submit').click();

    const number = page.getByText(/^D-.*-0041-1$/);
    await number.click();
    await site.getByText('YGN 7A-1234').waitFor();
    const printed = await site.getByAltText('QR').screenshot();
    for (let step = 0; step < 4; step += 1) await goBack();

    await press('Delivery order QR');
    await press('Scan');
    await scan(printed);
    await number.click();
    await site.getByText('YGN 7A-1234').waitFor();
  },
);
