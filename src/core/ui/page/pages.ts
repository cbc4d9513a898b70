import { page, type PageEntry } from '../../navigation/pages';

/** The entry of a page that is not built yet: it can be opened with its parameters and says that it is coming. */
export const comingSoon = <Props = object>(): PageEntry<Props> => page<Props>(() => import('./ComingSoonPage'));

export const corePages = {
  ComingSoonPage: comingSoon(),
  QrScannerPage: page(() => import('../../scanner/QrScannerPage')),
  PdfFullScreenPage: page(() => import('../../web/PdfFullScreenPage')),
};
