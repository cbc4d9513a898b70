import { Page } from '../ui/Page';
import { PdfView } from './PdfView';

export default function PdfFullScreenPage({ address, title }: { address: string; title: string }) {
  return <Page title={title} scroll={false} padded={false}><PdfView address={address} /></Page>;
}
