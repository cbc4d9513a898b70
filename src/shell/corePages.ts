import { page } from '@/core/navigation/pages';

export const corePages = {
  ComingSoonPage: page(() => import('@/core/page/ComingSoonPage')),
  QrScannerPage: page(() => import('@/core/scanner/QrScannerPage')),
  PdfFullScreenPage: page(() => import('@/core/web/PdfFullScreenPage')),
};
