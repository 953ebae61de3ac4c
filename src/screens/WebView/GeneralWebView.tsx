import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';

import { ScreenMessage } from '@/components/feedback/ScreenMessage';
import { Box } from '@/design-system';
import type { MainStackParams } from '@/navigation/routes';

import { isWebAddress } from './mayLoad';
import { PageView } from './PageView';
import { WebViewHeader } from './WebViewHeader';

/** Shows a page, or a document of the caller's own, inside the app. */
export const GeneralWebView = () => {
  const navigation = useNavigation();
  const { url = '', html, onGoBack } = useRoute<RouteProp<MainStackParams, 'WebView'>>().params ?? {};
  const goBack = onGoBack ?? navigation.goBack;

  return (
    <Box flex={1}>
      <WebViewHeader onBack={goBack} />
      {html || isWebAddress(url) ? (
        <PageView url={url} html={html} onBack={goBack} />
      ) : (
        <ScreenMessage
          title="Não conseguimos abrir esta página"
          text="O endereço dela não é o de uma página da internet."
          action="Voltar"
          onPress={goBack}
        />
      )}
    </Box>
  );
};
