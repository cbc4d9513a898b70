import { path } from '@/core/api/path';
import { sitePage } from '@/core/web/sitePage';

export default sitePage({
  title: 'contact_to_sell',
  address: ({ lang, theme }) => path`supermarket/contact-to-sell?lang=${lang}&theme=${theme}`,
  event: 'AdminPanelWebview',
  handsIn: true,
  remembers: true,
  reload: 'afresh',
});
