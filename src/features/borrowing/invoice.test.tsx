import { act } from '@testing-library/react-native';
import { Directory, File, Paths } from 'expo-file-system';

import { pushPage } from '@/core/navigation/navigation';
import { signOut } from '@/core/session/session';
import { loans as allLoans } from '../../../service/features/loans';
import { openApp, press, see, seePage } from '../../../test/app';
import { DOCUMENTS } from '../../../test/files';
import { loans } from './loans';

const kinds = ['microfinance', 'wallet'] as const;

/** Opens the invoice of a loan as a customer who has no wallet. */
async function openInvoice(kind: (typeof kinds)[number], stage: 'granted' | 'refused') {
  const { service } = await openApp();
  const isMeant = (loan: { kind: string; stage: string }) =>
    loan.kind === loans[kind].path.address && loan.stage === stage;
  const { id } = allLoans(service.people).find(isMeant)!;
  await act(async () => void pushPage('LoanDetailPage', { kind, id: String(id) }));
  await press('Invoice');
}

test.each(kinds)(
  '%s: the invoice is downloaded once to show, enlarge and save it, and its copy in the cache is deleted at the log-out',
  async (kind) => {
    const fetched = jest.spyOn(File, 'downloadFileAsync');
    await openInvoice(kind, 'granted');
    await press('Download');
    await see(/^Saved on this phone/);
    const saved = () => new Directory(DOCUMENTS).list().map(({ name }) => name);
    expect(saved()).toEqual([expect.stringMatching(/-INV-\d+\.pdf$/)]);
    await press('View');
    await seePage('PdfFullScreenPage', { title: 'Microfinance' });
    await see(/INV/);
    expect(fetched).toHaveBeenCalledTimes(1);
    const copies = new Directory(Paths.cache, 'documents');
    const left = () => copies.list().flatMap((person) => (person as Directory).list());
    expect(left()).toHaveLength(1);
    await act(async () => signOut('customer'));
    expect([left(), saved()]).toEqual([[], [expect.any(String)]]);
  },
);

test.each(kinds)('%s: the page says if there is no invoice', async (kind) => {
  await openInvoice(kind, 'refused');
  await see('No invoice for this application yet');
});
