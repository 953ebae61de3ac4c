import { WebView } from 'react-native-webview';

import { Loading } from '@/components/feedback/Loading';
import { ScreenMessage } from '@/components/feedback/ScreenMessage';
import { reportError } from '@/platform/crashReporter';
import { openAddress } from '@/platform/openAddress';

import { isWebAddress } from './isWebAddress';

export type PageViewProps = { url?: string; html?: string; onBack: () => void };

export const PageView = ({ url, html, onBack }: PageViewProps) => (
  <WebView
    source={html ? { html } : { uri: url! }}
    originWhitelist={['*']}
    onShouldStartLoadWithRequest={(request) => mayLoad(request.url)}
    startInLoadingState
    renderLoading={() => <Loading />}
    renderError={() => (
      <ScreenMessage
        title="Não conseguimos abrir esta página"
        text="Confira sua conexão e tente de novo."
        action="Voltar"
        onPress={onBack}
      />
    )}
  />
);

/** Pages load here and the store's opens outside. Anything else that a page asks for is left undone. */
const mayLoad = (address: string) => {
  if (address.startsWith('market:')) {
    openAddress(address).catch((error) => reportError('Erro ao abrir a loja de aplicativos', error));
  }
  // A document of the caller's own stands on the blank page.
  return isWebAddress(address) || address === 'about:blank';
};
