import { agent } from '@/core/api/client';
import { path } from '@/core/api/path';
import { useTexts } from '@/core/i18n/texts';
import type { Close } from '@/core/navigation/pages';
import { useOwner } from '@/core/session/useOwner';
import { Page } from '@/core/ui/page/Page';
import { LevelRequestForm } from '@/features/wallet/LevelRequestForm';

/** Asks for a higher level of the agent. Answers true when that was sent. */
export default function AgentUpgradeRequestPage({ close }: { close: Close<true> }) {
  const t = useTexts();
  const owner = useOwner('agent');
  return (
    <Page title={t('user_lv_up')}>
      {/* what one agent has typed is not for the next */}
      <LevelRequestForm
        key={owner}
        client={agent}
        path={path`agent-portal/agent-upgrade-request`}
        onSent={() => close(true)}
      />
    </Page>
  );
}
