import { WebView } from 'react-native-webview';

import type { WebViewParams } from '@/navigation/routes';

import { Loading } from '../feedback/Loading';
import { ScreenMessage } from '../feedback/ScreenMessage';
import { mayLoad } from './mayLoad';

export type PageViewProps = Pick<WebViewParams, 'url' | 'html' | 'isStatic'> & { onBack: () => void };

export const PageView = ({ url, html, isStatic, onBack }: PageViewProps) => (
  <WebView
    source={html ? { html } : { uri: url! }}
    originWhitelist={['*']}
    javaScriptEnabled={!isStatic}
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
