import { StyleSheet } from 'react-native';

import { path } from '@/core/api/path';
import { replacePage } from '@/core/navigation/navigation';
import type { Close } from '@/core/navigation/pages';
import { usePageKey } from '@/core/navigation/usePageKey';
import { useIsGuest } from '@/core/session/session';
import { Text } from '@/core/ui/Text';
import { spacing } from '@/core/ui/theme';
import { SiteWebPage, type Asked } from '@/core/web/SiteWebPage';
import { ChannelNotice } from './ChannelNotice';

const demandAdmin = ({ id, lang, theme }: Asked) =>
  path`wholesale2/demand-admin?uuid=${id}&lang=${lang}&theme=${theme}`;

/** Where buyers manage their purchase demands: a tab of the wholesaler market, which `closeMarket` closes. */
export function DemandAdminTab({ closeMarket }: { closeMarket: Close }) {
  const market = usePageKey();
  if (useIsGuest()) {
    return (
      <>
        <Text kind="title" style={styles.title}>
          Demand Admin
        </Text>
        <ChannelNotice channel="market" message="Please login to manage demand" target="login" />
      </>
    );
  }
  return (
    <SiteWebPage
      person="customer"
      signed
      address={demandAdmin}
      onMessage={(message) => {
        const [, orderNumber] = message.split('__');
        if (orderNumber) void replacePage(market, 'FuelTradingOrderDetailScreen', { orderNumber });
        else if (message === 'serviceRequest') void replacePage(market, 'ServiceRequestForm');
        else if (message === 'success' || message === 'fail') closeMarket();
      }}
      close={closeMarket}
    />
  );
}

const styles = StyleSheet.create({ title: { marginTop: spacing.large, marginHorizontal: spacing.large } });
