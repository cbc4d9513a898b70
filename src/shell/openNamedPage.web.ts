import { pushPage } from '@/core/navigation/navigation';

/** In development "?page=OrderTypeChooser&parameters={"orderType":"retail"}" opens that page: `npm run look` takes its picture. */
export function openNamedPage() {
  const query = new URLSearchParams(window.location.search);
  const name = query.get('page');
  if (name) void pushPage(name as never, JSON.parse(query.get('parameters') ?? '{}') as never);
}
