import { path } from '@/core/api/path';
import { useTexts } from '@/core/i18n/texts';
import { pushPage } from '@/core/navigation/navigation';
import { Page } from '@/core/page/Page';
import { RequisitionList } from './RequisitionList';

/** The delivery orders that an importer asks for, which belong to no order. */
export default function ImporterDoMenu() {
  const t = useTexts();
  return (
    <Page title={t('importer_do')} scroll={false} padded={false}>
      <RequisitionList
        path={path`importer-do-requistion`}
        asking={{
          title: 'improter_do_history',
          button: 'new_importer_do',
          openForm: () => pushPage('ImporterDoRequisitionCreateWebView'),
        }}
        onOpen={({ dorequistion_number: doNumber }) => pushPage('ImporterDoRequisitionDetailWebView', { doNumber })}
      />
    </Page>
  );
}
