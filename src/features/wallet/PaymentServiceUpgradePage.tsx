import { customer } from '@/core/api/client';
import { path } from '@/core/api/path';
import { useTexts } from '@/core/i18n/texts';
import type { Close } from '@/core/navigation/pages';
import { ApiStateView } from '@/core/page/ApiStateView';
import { Page } from '@/core/page/Page';
import { useProfile } from '@/core/page/useProfile';
import { openLogin } from '@/core/session/login';
import { known } from '@/core/text';
import { Button } from '@/core/ui/Button';
import { StatusView } from '@/core/ui/loading/statusViews';
import { LevelRequestForm } from './LevelRequestForm';

/** Asks for a higher level of the wallet. Answers true when that was sent. */
export default function PaymentServiceUpgradePage({ close }: { close: Close<true> }) {
  const t = useTexts();
  const holder = useProfile('wallet');
  // the service takes this from customers, and must not take it from another one
  const asking = useProfile('customer');
  return (
    <Page title={t('user_lv_up')}>
      <ApiStateView result={holder.result} retry={holder.reload}>
        {({ phone }) => (
          <ApiStateView result={asking.result} retry={asking.reload}>
            {(person) =>
              person.phone === phone ? (
                <LevelRequestForm
                  client={customer}
                  path={path`gift/payment-serivce-upgrade-request`}
                  onSent={() => close(true)}
                />
              ) : (
                <StatusView icon="login" title={t('login_as_holder')} text={known(phone)}>
                  <Button label={t('login')} onPress={() => openLogin('customer')} />
                </StatusView>
              )
            }
          </ApiStateView>
        )}
      </ApiStateView>
    </Page>
  );
}
