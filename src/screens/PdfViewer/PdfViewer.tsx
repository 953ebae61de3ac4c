import { PdfScreen } from '@/components/pdf/PdfScreen';
import { useParams } from '@/hooks/navigation/useParams';

/** Shows any document on the full screen. Other screens open it by its route. */
export const PdfViewer = () => <PdfScreen {...useParams<'ExpandPdf'>()} />;
