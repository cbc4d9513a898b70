import { useEffect, useEffectEvent, useState } from 'react';

import { path } from '@/core/api/path';
import { phrase, useTexts } from '@/core/i18n/texts';
import type { Close } from '@/core/navigation/pages';
import { DocumentButtons } from '@/core/web/DocumentButtons';
import { SiteWebPage, type Asked } from '@/core/web/SiteWebPage';
import { useDocument } from '@/core/web/useDocument';

const DOWNLOAD = 'download_';

const agreement = ({ id, lang, theme }: Asked) =>
  path`agent-portal/supermarket-seller-agreement-contract?slug=${id}&lang=${lang}&theme=${theme}`;

/** The agreement of an agent who sells in the supermarket; the site hands over a copy to keep. */
export default function SellerAgreementContractWebPage({ close }: { close: Close }) {
  const t = useTexts();
  const [copy, setCopy] = useState({ address: '', presses: 0 });
  return (
    <SiteWebPage
      title={phrase(t('market'), t('agreement_contract'))}
      person="agent"
      signed
      remembers
      address={agreement}
      onMessage={(message) => {
        const file = message.indexOf(DOWNLOAD);
        if (file >= 0) setCopy({ address: message.slice(file + DOWNLOAD.length), presses: copy.presses + 1 });
        else if (message === 'success' || message === 'fail') close();
      }}
      foot={copy.presses > 0 && <Copy key={copy.presses} address={copy.address} />}
      close={close}
    />
  );
}

/** Starts to save or share by itself, since the user has already pressed a button on the web page. */
function Copy({ address }: { address: string }) {
  const document = useDocument({ address, person: 'agent' });
  const begin = useEffectEvent(() => (document.save ?? document.share)?.());
  useEffect(() => void begin(), []);
  return <DocumentButtons document={document} />;
}
