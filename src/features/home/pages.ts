import { pageAtStart, pagesIn } from '@/core/navigation/pages';
import HomePage from './HomePage';

export const homePages = {
  HomePage: pageAtStart(HomePage),
  ...pagesIn(() => import('./part'), ['TovalinAboutPage', 'AdminPanelWebView']),
};
