import { WebView } from 'react-native-webview';

import { Loading } from '../feedback/Loading';
import { ScreenMessage } from '../feedback/ScreenMessage';
import { mayLoad } from './mayLoad';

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
