import AddCityPage from './AddCityPage';
import WalletHomePage from './WalletHomePage';
import WalletProfilePage from './WalletProfilePage';

export default { WalletHomePage, WalletProfilePage, AddCityPage };
