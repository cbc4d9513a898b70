import { act } from '@testing-library/react-native';
import { Directory, Paths } from 'expo-file-system';

import { pushPage } from '@/core/navigation/navigation';
import { page } from '@/core/navigation/pages';
import { pages } from '@/shell/pages';
import { openApp, press, see, seePage } from '../../../test/app';
import { InvoiceTab } from './InvoiceTab';

type Props = Parameters<typeof InvoiceTab>[0];

async function openInvoice(invoice: Props) {
  Object.assign(pages, { InvoicePage: page(async () => ({ default: () => <InvoiceTab {...invoice} /> })) });
  await openApp({ as: ['customer', 'wallet'] });
  await act(async () => void pushPage('InvoicePage' as never));
}

test.each(['borrowInvoice', 'walletBorrowInvoice'] as const)('%s is read, enlarged and kept', async (kind) => {
  const address = 'https://tovalin.example/files/INV-0001.pdf';
  await openInvoice({ kind, address });
  await press('Download');
  await see('Saved on this phone');
  expect(new Directory(Paths.document, 'TovalinPDF/borrow_invoice').list().map(({ name }) => name)).toEqual([
    'INV-0001.pdf',
  ]);
  await press('View');
  await seePage('PdfFullScreenPage', { address, title: 'Microfinance' });
});

test.each(['', undefined, '-'])('without an invoice (%j) it says so', async (address) => {
  await openInvoice({ kind: 'borrowInvoice', address });
  await see('No invoice for this application yet');
});
