import { page } from '@/core/navigation/pages';

export const homePages = {
  HomePage: page(() => import('./HomePage')),
  TovalinAboutPage: page(() => import('./TovalinAboutPage')),
  AdminPanelWebView: page(() => import('./AdminPanelWebView')),
};
