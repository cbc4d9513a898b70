import { act } from '@testing-library/react-native';
import { RefreshControl, type RefreshControlProps } from 'react-native';

import type { Sender } from '@/core/api/result';
import type { Given, PageName } from '@/core/navigation/pages';
import { holdBack, openApp, screen, waitFor } from '../../../test/app';

const page = <Name extends PageName>(as: Sender, call: string, ...opened: [Name, ...Given<Name>]) => ({
  as,
  call,
  name: opened[0],
  open: () => openApp({ as: ['customer', as], page: opened }),
});

test.each([
  page('customer', 'customer/profile', 'ProfilePage'),
  page('customer', 'microfinance/borrowing/overview', 'MicrofinanceOverviewPage'),
  page('customer', 'community-post/detail/*', 'PostDetailPage', { postId: '1' }),
  page('wallet', 'gift/notification', 'WalletNotificationListPage'),
  page('wallet', 'gift/profile', 'WalletHomePage'),
  page('agent', 'agent-portal/profile', 'AgentHomePage'),
  page('agent', 'agent-portal/profile', 'AgentProfilePage'),
])('$name: after it was pulled down, the indicator turns until the answer is there', async ({ call, open }) => {
  const { service } = await open();
  const pulled = await waitFor(() => screen.UNSAFE_getAllByType(RefreshControl).at(-1)!);
  const { length } = service.received(call);
  const answer = holdBack(service, call);
  await act(async () => {
    (pulled.props as RefreshControlProps).onRefresh!();
  });
  await waitFor(() => expect(service.received(call).length).toBeGreaterThan(length));
  expect(pulled.props.refreshing).toBe(true);
  await answer();
  expect(pulled.props.refreshing).toBe(false);
});
