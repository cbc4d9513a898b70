import { path } from '@/core/api/path';
import { sitePage } from '@/core/web/sitePage';

export default sitePage({
  title: 'cre_regis',
  person: 'customer',
  address: ({ id, lang, theme }) => path`credit-registration?uuid=${id}&lang=${lang}&theme=${theme}`,
  handsIn: true,
  steps: true,
  photos: true,
});
