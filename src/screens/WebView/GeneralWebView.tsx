import { WebPage } from '@/components/webPage/WebPage';
import { useParams } from '@/hooks/navigation/useParams';

/** Shows a web page, or the caller's own document, inside the app. */
export const GeneralWebView = () => <WebPage {...useParams<'WebView'>()} />;
