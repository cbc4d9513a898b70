import ShipmentInformationList from './ShipmentInformationList';
import ShipmentOrderDetailPage from './ShipmentOrderDetailPage';
import ShipmentQuotaFormPage from './ShipmentQuotaFormPage';

export default { ShipmentInformationList, ShipmentQuotaFormPage, ShipmentOrderDetailPage };
