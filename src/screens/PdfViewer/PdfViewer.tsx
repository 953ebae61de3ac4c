import { PdfScreen } from '@/components/pdf/PdfScreen';
import { useParams } from '@/hooks/navigation/useParams';

/** Any document over the whole screen, for whoever opens it by its route. */
export const PdfViewer = () => <PdfScreen {...useParams<'ExpandPdf'>()} />;
