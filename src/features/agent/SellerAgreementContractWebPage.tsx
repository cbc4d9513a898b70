import { StyleSheet, View } from 'react-native';

import { path } from '@/core/api/path';
import { phrase, useTexts } from '@/core/i18n/texts';
import type { Close } from '@/core/navigation/pages';
import { ProgressRing } from '@/core/ui/loading/ProgressRing';
import { useColors } from '@/core/ui/theme';
import { SiteWebPage } from '@/core/web/SiteWebPage';
import { useDownload } from '@/core/web/useDownload';

const DOWNLOAD = 'download_';

/** The agreement of an agent who sells in the supermarket; the site hands over a copy to keep. */
export default function SellerAgreementContractWebPage({ close }: { close: Close }) {
  const t = useTexts();
  const { background } = useColors();
  const { downloading, fraction, download } = useDownload('agreement');
  return (
    <SiteWebPage
      title={phrase(t('market'), t('agreement_contract'))}
      person="agent"
      signed
      remembers
      address={({ id, lang, theme }) =>
        path`agent-portal/supermarket-seller-agreement-contract?slug=${id}&lang=${lang}&theme=${theme}`
      }
      onMessage={(message) => {
        const file = message.indexOf(DOWNLOAD);
        if (file >= 0) void download(message.slice(file + DOWNLOAD.length));
        else if (message === 'success' || message === 'fail') close();
      }}
      cover={
        downloading && (
          <View style={[styles.progress, { backgroundColor: background }]}>
            <ProgressRing fraction={fraction} size={120} />
          </View>
        )
      }
      close={close}
    />
  );
}

const styles = StyleSheet.create({ progress: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
