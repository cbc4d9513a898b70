import AdminPanelWebView from './AdminPanelWebView';
import TovalinAboutPage from './TovalinAboutPage';

export default { TovalinAboutPage, AdminPanelWebView };
