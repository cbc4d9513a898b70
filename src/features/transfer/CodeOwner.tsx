import { clients } from '@/core/api/client';
import { useTexts } from '@/core/i18n/texts';
import { useResult } from '@/core/page/useResult';
import { Party } from './Party';
import { accountAddress } from './payers';
import { AccountResponse } from './records';
import { receiverTitle, type Transfer } from './transfers';

/** The owner of a scanned code. Name and city come from the service, since anybody can make a code with any name. */
export function CodeOwner({ transfer, phone }: { transfer: Transfer; phone: string }) {
  const t = useTexts();
  const { result } = useResult(clients[transfer.sender], accountAddress(transfer, phone), AccountResponse);
  const account = result.state === 'data' ? result.data.data : undefined;
  const unknown = result.state === 'loading' ? '…' : undefined;
  return (
    <Party title={receiverTitle(t, transfer)} lines={[account?.name ?? unknown, phone, account?.city ?? unknown]} />
  );
}
