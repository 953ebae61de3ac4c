import { useNavigation } from '@react-navigation/native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { BackButton } from '@/components/bars/BackButton';
import { BlueHeader } from '@/components/bars/BlueHeader';
import { ScreenMessage } from '@/components/feedback/ScreenMessage';
import { Box } from '@/design-system';
import { useParams } from '@/hooks/navigation/useParams';

import { isWebAddress } from './mayLoad';
import { PageView } from './PageView';

/** Shows a page, or a document of the caller's own, inside the app. */
export const GeneralWebView = () => {
  const { top } = useSafeAreaInsets();
  const navigation = useNavigation();
  const { url = '', html, onGoBack } = useParams<'WebView'>();
  const goBack = onGoBack ?? navigation.goBack;

  return (
    <Box flex={1}>
      <BlueHeader leftContent={<BackButton white onPress={goBack} />} pt={top + 20} />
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
