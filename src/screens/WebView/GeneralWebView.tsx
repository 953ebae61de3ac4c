import { WebPage } from '@/components/webPage/WebPage';
import { useParams } from '@/hooks/navigation/useParams';

/** Shows a page, or a document of the caller's own, inside the app. */
export const GeneralWebView = () => <WebPage {...useParams<'WebView'>()} />;
