import { path } from '@/core/api/path';
import { useTexts } from '@/core/i18n/texts';
import { pushPage } from '@/core/navigation/navigation';
import { Page } from '@/core/page/Page';
import { RequisitionList } from './RequisitionList';

/** The delivery orders that belong to a scanned code. */
export default function DoRequisitionListPage({ id, type }: { id: string; type: string }) {
  const t = useTexts();
  return (
    <Page title={t('do_requisition')} scroll={false} padded={false}>
      <RequisitionList
        path={path`do-list`}
        query={{ id, type }}
        onOpen={({ detail_link: link }) => pushPage('DoRequisitionDetailWebView', { link })}
      />
    </Page>
  );
}
