import { runInNewContext } from 'node:vm';
import cookies from '@preeternal/react-native-cookie-manager';
import { act, fireEvent } from '@testing-library/react-native';
import * as Picker from 'expo-image-picker';
import type { ComponentProps, Ref } from 'react';
import { Linking, Platform } from 'react-native';
import WebView from 'react-native-webview';
import { createOnShouldStartLoadWithRequest } from 'react-native-webview/lib/WebViewShared';
import type {
  ShouldStartLoadRequest,
  ShouldStartLoadRequestEvent,
  WebViewMessageEvent,
} from 'react-native-webview/lib/WebViewTypes';

import type { Sender } from '@/core/api/result';
import { goHome, home, pushPage } from '@/core/navigation/navigation';
import type { Given, PageName } from '@/core/navigation/pages';
import { signOut } from '@/core/session/session';
import { settings } from '@/core/settings';
import {
  goBack,
  held,
  miss,
  openApp,
  openPages,
  passTime,
  press,
  restartApp,
  screen,
  see,
  seePage,
  waitFor,
} from '../../../test/app';

const mockHandle = { goBack: jest.fn(), reload: jest.fn(), clearCache: jest.fn() };
jest.mock('react-native-webview', () => {
  const { useImperativeHandle } = jest.requireActual<typeof import('react')>('react');
  const { View } = jest.requireActual<typeof import('react-native')>('react-native');
  function Frame({ ref, ...props }: ComponentProps<typeof View> & { ref: Ref<unknown> }) {
    useImperativeHandle(ref, () => mockHandle);
    return <View {...props} />;
  }
  return { __esModule: true, default: Frame };
});

const site = `${settings.webUrl}/webview`;
const frame = () => waitFor(() => screen.UNSAFE_getByType(WebView));
const source = async () => (await frame()).props.source as { uri: string; headers?: Record<string, string> };

/** Fires an event of the phone's web view, by default for the address that was opened. */
async function report(event: string, more?: object) {
  const { uri } = await source();
  const nativeEvent = { url: uri, loading: false, canGoBack: false, canGoForward: false, ...more };
  const view = await frame();
  await act(async () => fireEvent(view, event, { nativeEvent, preventDefault: () => undefined }));
}
const siteSays = (data: string, url?: string) => report('message', { data, ...(url && { url }) });

test('a web form closes when its site reports success; messages of other sites are ignored', async () => {
  const { answer, user } = await openApp({ page: ['D2dDoRequisitionCreateWebView', { orderNumber: 'D 7' }] });
  expect(await source()).toEqual({
    uri: `${site}/door-to-door/order/D%207/do-requistion/create?uuid=${user.uuid}&lang=en&theme=light`,
  });
  await siteSays('success', 'https://elsewhere.example/webview');
  await siteSays('Success');
  await see('New DO');
  await siteSays('success');
  await miss('New DO');
  await see('New DO: It has arrived.');
  await expect(answer).resolves.toBe(true);
});

test.each<[PageName, string, string]>([
  ['DepositPayslipWebPage', 'success', 'Deposit pay slip: It has arrived.'],
  ['DepositPayslipWebPage', 'fail', 'Deposit pay slip: Nothing has arrived.'],
  ['BankDepositWebPage', 'fail', 'Cash in (Bank): Nothing has arrived.'],
])('%s closes with a notice after the message "%s"', async (name, message, told) => {
  await openApp({ as: ['customer', 'wallet'], page: [name] as unknown as [PageName, ...Given<PageName>] });
  await siteSays(message);
  await see(told);
  expect(openPages()).toEqual([home]);
});

test('a copy of the agreement is saved when the site sends its address', async () => {
  await openApp({ as: 'agent', page: ['SellerAgreementContractWebPage'] });
  await siteSays('download_https://tovalin.example/files/Agreement.pdf');
  await see(/^Saved on this phone/);
  await see('Share');
});

test('after a deposit on the site, its details open once above the list of deposits, and below a page that has opened meanwhile', async () => {
  const askedForCamera = jest.spyOn(Picker, 'requestCameraPermissionsAsync');
  await openApp({ as: ['customer', 'wallet'], page: ['BankDepositWebPage'] });
  expect(askedForCamera).toHaveBeenCalledTimes(1);
  const { props } = await frame();
  const { uri } = await source();
  await act(async () => void pushPage('PointTransactionDetailPage', { id: '1' }));
  const said = { nativeEvent: { data: 'success_120', url: uri } } as WebViewMessageEvent;
  for (const message of [said, said]) await act(async () => props.onMessage!(message));
  await waitFor(() =>
    expect(openPages()).toEqual([
      home,
      { name: 'GiftTransactionPage', parameters: {} },
      { name: 'WalletDepositTransactionDetailPage', parameters: { id: '120' } },
      { name: 'PointTransactionDetailPage', parameters: { id: '1' } },
    ]),
  );
});

test.each<[PageName, object, string, 'customer' | 'wallet' | 'agent' | undefined, string[]]>([
  ['BankDepositWebPage', {}, site, 'wallet', ['guard-token']],
  ['CashTransferWebPage', {}, site, 'agent', ['agent-guard-token']],
  ['SupermarketSaleWebPage', {}, settings.secondWebUrl, 'agent', ['agent-guard-token']],
  ['StockBalanceWebView', {}, site, undefined, []],
  [
    'OrderManagementWebView',
    { link: 'https://orders.example/7?key=1', title: 'Order' },
    'https://orders.example/7?key=1&lang=en',
    undefined,
    [],
  ],
])(
  '%s sends tokens only to our own sites, and only those of the sign-in that it needs',
  async (name, parameters, root, as, guards) => {
    const { service, user } = await openApp({
      as: ['customer', 'wallet', 'agent'],
      page: [name, parameters] as unknown as [PageName, ...Given<PageName>],
    });
    const { uri, headers } = await source();
    expect(uri.startsWith(root)).toBe(true);
    expect(headers && service.people.signedBy(headers.Authorization)).toEqual(
      as && expect.objectContaining({ person: user, as }),
    );
    expect(Object.keys(headers ?? {}).filter((header) => header.includes('guard'))).toEqual(guards);
  },
);

const order = { orderNumber: 'D 7' };
const requisition = { ...order, doNumber: 'R 1' };
const siteLink = { url: `${site}/hotel`, link: `${site}/order-management/7`, title: 'Of the site' };

test('the local service has every web page that the app opens, and accepts its query', async () => {
  const { service } = await openApp({ as: ['customer', 'wallet', 'agent'] });
  const pages: [PageName, object?][] = [
    ['FuelQualityBlogPage'],
    ['BenefitFineWebPage'],
    ['TermsWebPage'],
    ['TovalinBenefitWebView'],
    ['TovalinTermsWebView', { type: '' }],
    ['TovalinPrivacyPolicyWebView'],
    ['MarketPriceChartWebView'],
    ['HourlyMopsWebView'],
    ['AdminPanelWebView', siteLink],
    ['ContactToSellWebView'],
    ['CreditRegistrationWebPage'],
    ['D2dDoRequisitionCreateWebView', order],
    ['RetailDoRequisitionCreateWebView', order],
    ['TerminalDoRequisitionCreateWebView', order],
    ['FuelTradersDoRequisitionCreateWebView', order],
    ['FuelTradingDoRequisitionCreateWebView', order],
    ['ImporterDoRequisitionCreateWebView'],
    ['D2dDoRequisitionDetailWebView', requisition],
    ['RetailDoRequisitionDetailWebView', requisition],
    ['TerminalDoRequisitionDetailWebView', requisition],
    ['FuelTradersDoRequisitionDetailWebView', requisition],
    ['FuelTradingDoRequisitionDetailWebView', requisition],
    ['ImporterDoRequisitionDetailWebView', requisition],
    ['OrderManagementWebView', siteLink],
    ['StockBalanceWebView'],
    ['BankDepositWebPage'],
    ['DepositPayslipWebPage'],
    ['AgentBankDepositWebView'],
    ['AgentDepositPaySlipWebView'],
    ['CashbookTransferPaySlipWebView'],
    ['CashTransferWebPage'],
    ['SellerAgreementFormWebPage'],
    ['SellerAgreementContractWebPage'],
    ['SupermarketContactToSellWebPage'],
    ['SupermarketSaleWebPage'],
  ];
  for (const [name, parameters] of pages) {
    await act(async () => void pushPage(name, parameters as never));
    const { uri } = await source();
    expect({ name, uri, status: (await service.request(uri)).status }).toEqual({ name, uri, status: 200 });
    await act(async () => goHome());
  }
});

test.each<[PageName, string, number, number]>([
  ['BankDepositWebPage', 'begins again, with a new check of the sign-in', 2, 0],
  ['SupermarketSaleWebPage', 'loads the page that is shown', 1, 1],
])('reload in %s %s', async (name, _, checks, reloads) => {
  const { service } = await openApp({
    as: ['customer', 'wallet', 'agent'],
    page: [name] as unknown as [PageName, ...Given<PageName>],
  });
  await report('loadEnd', { canGoBack: true });
  await passTime();
  await press('Reload');
  await waitFor(() =>
    expect(service.received('*/profile').filter(({ path }) => path !== 'customer/profile')).toHaveLength(checks),
  );
  expect(mockHandle.reload).toHaveBeenCalledTimes(reloads);
});

test('an expired sign-in leads to the login, and nothing is loaded', async () => {
  await openApp({
    as: ['customer', 'wallet'],
    given: ({ service }) => service.answer('GET gift/profile', { status: 401 }),
    page: ['DepositPayslipWebPage'],
  });
  await miss('Deposit pay slip');
  expect(screen.UNSAFE_queryByType(WebView)).toBeNull();
});

const refusal = (target: string) => ({ body: { result: 0, message: 'Not like this.', target } });

test.each([
  ['an error', { status: 500 }, undefined],
  ['a refusal', refusal('profile'), 'Not like this.'],
  ['a refusal that asks for a new login', refusal('customer_login'), 'Not like this.'],
])('a web form stays as it is when the profile is answered late with %s', async (_, oddity, told) => {
  const { service } = await openApp({ page: ['MarketPricePage'] });
  const { until, release } = held();
  service.answer('customer/profile', { until, ...oddity });
  await passTime();
  await act(async () => void pushPage('D2dDoRequisitionCreateWebView', { orderNumber: '7' }));
  const filled = await frame();
  await release();
  if (told) await see(told);
  expect((await frame()) === filled).toBe(true);
});

test('back returns to the previous web page, and closes the page of the app at the first one', async () => {
  await openApp({ page: ['StockBalanceWebView'] });
  await report('loadEnd', { canGoBack: true });
  await goBack();
  expect(mockHandle.goBack).toHaveBeenCalledTimes(1);
  await report('loadEnd');
  await goBack();
  await miss('Stock balance');
});

test('a link to a PDF opens the PDF view, and the web page stays below', async () => {
  await openApp({ page: ['StockBalanceWebView'] });
  const { onShouldStartLoadWithRequest: allows } = (await frame()).props as ComponentProps<typeof WebView>;
  const follow = (url: string) => act(async () => allows?.({ url } as ShouldStartLoadRequest));
  expect(await follow(`${site}/stock-balance/2`)).toBe(true);
  expect(await follow(`${settings.webUrl}/files/Stock.pdf?key=1`)).toBe(false);
  await seePage('PdfFullScreenPage', { address: `${settings.webUrl}/files/Stock.pdf?key=1`, title: 'Stock.pdf' });
});

test("a link to another app opens it, and a web page's own frames load", async () => {
  await openApp({ page: ['StockBalanceWebView'] });
  const { originWhitelist, onShouldStartLoadWithRequest } = (await frame()).props as ComponentProps<typeof WebView>;
  const asked = jest.fn();
  const ask = createOnShouldStartLoadWithRequest(asked, originWhitelist!, onShouldStartLoadWithRequest);
  const loads = async (url: string, isTopFrame: boolean) => {
    await act(async () => ask({ nativeEvent: { url, isTopFrame } } as ShouldStartLoadRequestEvent));
    return asked.mock.lastCall?.[0] as boolean;
  };
  expect(await loads('about:srcdoc', false)).toBe(true);
  expect(Linking.openURL).not.toHaveBeenCalled();
  expect(await loads('viber://chat?number=959', true)).toBe(false);
  expect(Linking.openURL).toHaveBeenCalledWith('viber://chat?number=959');
});

test('on an iPhone, a web page whose load breaks off shows the part that has arrived', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  await openApp({ page: ['StockBalanceWebView'] });
  await report('loadStart', { loading: true });
  await report('loadProgress', { loading: true, progress: 0.5 });
  screen.getByLabelText('Loading');
  await report('loadProgress', { loading: true, progress: 1 });
  expect(screen.queryByLabelText('Loading')).toBeNull();
});

test('a web page that does not load can be tried again', async () => {
  await openApp({ page: ['HourlyMopsWebView'] });
  await report('httpError', { statusCode: 500 });
  await report('loadEnd');
  await press('Try Again');
  expect(mockHandle.reload).toHaveBeenCalledTimes(1);
  // the error is gone at once, although Android reports nothing until the site has answered
  await miss('Try Again');
  await report('loadEnd');
  await miss('Try Again');
});

test('a web page that could not load opens when the connection is back; one that was shown before does not reload by itself', async () => {
  const { service } = await openApp({ page: ['HourlyMopsWebView'] });
  const reconnect = service.answer('*', { offline: true });
  await report('error');
  await report('loadEnd');
  await see('No Connection');
  await see('No internet connection');
  reconnect();
  await passTime(10);
  await miss('No Connection');
  await report('loadEnd');
  await passTime(61);
  // this error may come from a form that was being sent, so nothing is repeated
  await report('error');
  await report('loadEnd');
  await passTime(300);
  await see('No Connection');
  expect(mockHandle.reload).not.toHaveBeenCalled();
});

test.each([
  ['Android', 'renderProcessGone', 0],
  ['an iPhone', 'contentProcessDidTerminate', 1],
])('a web page whose process %s has killed loads again once by itself', async (_, end, reloads) => {
  await openApp({ page: ['HourlyMopsWebView'] });
  const ended = await frame();
  await report('loadEnd');
  await report(end);
  expect((await frame()) === ended).toBe(reloads === 1);
  await report('loadEnd');
  await report(end);
  await see('Try Again');
  expect(mockHandle.reload).toHaveBeenCalledTimes(reloads);
  // the first page is opened anew, since the killed web view cannot reload
  await press('Try Again');
  await miss('Try Again');
  expect(mockHandle.reload).toHaveBeenCalledTimes(reloads);
  await report('loadEnd');
  await passTime(61);
  await report(end);
  await miss('Try Again');
});

test('cookies and storage of web pages are cleared after a log-out, if need be at the next start', async () => {
  await openApp({ as: ['customer', 'wallet', 'agent'], page: ['SupermarketSaleWebPage'] });
  await frame();
  const leave = (person: Sender) => act(async () => signOut(person));
  const clearsIn = async () => ((await frame()).props.source as { baseUrl: string }).baseUrl;
  await leave('wallet');
  expect(cookies.clearAllStores).not.toHaveBeenCalled();
  await leave('agent');
  expect(cookies.clearAllStores).toHaveBeenCalledTimes(1);
  expect(await clearsIn()).toBe(settings.webUrl);
  await restartApp();
  for (const site of [settings.webUrl, settings.secondWebUrl]) {
    expect(await clearsIn()).toBe(site);
    const view = await frame();
    // on an iPhone only this script clears the storage
    const localStorage = { clear: jest.fn() };
    const data = await new Promise<string>((postMessage) => {
      const window = { ReactNativeWebView: { postMessage } };
      runInNewContext(view.props.injectedJavaScript as string, { window, localStorage });
    });
    expect(localStorage.clear).toHaveBeenCalled();
    await act(async () => fireEvent(view, 'message', { nativeEvent: { data } }));
  }
  expect(mockHandle.clearCache.mock.calls).toEqual([[true], [true]]);
  expect(screen.UNSAFE_queryByType(WebView)).toBeNull();
  await leave('customer');
  expect(cookies.clearAllStores).toHaveBeenCalledTimes(1);
});
