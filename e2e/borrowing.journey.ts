import { decide, loans } from '../service/features/loans';
import { journey } from './journey';

const sides = [
  { name: 'microfinance', way: ['Microfinance'] },
  { name: 'the wallet', way: ['Payment service', 'Borrow'] },
];
const ways = [
  { form: 'Apply to borrow', history: 'Application history', amount: 'Loan amount' },
  { form: 'Request to borrow', history: 'Loan requests', amount: 'Amount to borrow' },
];

for (const { name, way } of sides)
  journey(
    `a customer of ${name} asks for a loan in both ways, corrects what was wrong, changes it, and can borrow less once it is granted`,
    { as: ['customer', 'wallet'] },
    async ({ page, press, type, see, miss, goBack, service }) => {
      for (const step of way) await press(step);
      for (const { form, history, amount } of ways) {
        await press(form);
        for (const side of ['front', 'back']) {
          await press(`NRC ${side}: Select photo`);
          const [chooser] = await Promise.all([page.waitForEvent('filechooser'), press('Select photo')]);
          await chooser.setFiles(`assets/images/${side === 'front' ? 'tovalin_logo' : 'agent'}.png`);
        }
        await type(`${amount} (kyat)`, '123000');
        await press('CONFIRM');
        await see('Please enter the number of days.');
        await type('Loan period (days)', '45');
        await press('CONFIRM');
        await see('We have your application and will look at it soon.');

        await press(history);
        await see('123,000 kyat');
        await page.getByText('Edit').first().click();
        await type(`${amount} (kyat)`, '124000');
        await press('CONFIRM');
        await miss('CONFIRM');
        // only this form ends on the overview; the others return to the history
        if (name === 'microfinance' && form === 'Apply to borrow') await press(history);
        await press('124,000 kyat');
        await see('45');
        await page.waitForFunction(
          () =>
            [...document.images].filter(({ src, naturalWidth }) => src.includes('/uploads/') && naturalWidth > 0)
              .length >= 2,
        );
        decide(loans(service.people)[0]!, 100_000);
        await goBack();
        await see('124,000 kyat');
        if (form === 'Apply to borrow') {
          await press('124,000 kyat');
          await press('Invoice');
          await see('Download');
          await goBack();
        }
        await goBack();
      }
      await see(way.length === 1 ? '4,800,000 kyat' : '800,000 kyat');
    },
  );
