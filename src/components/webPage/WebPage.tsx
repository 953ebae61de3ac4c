import { useNavigation } from '@react-navigation/native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Box } from '@/design-system';
import type { WebViewParams } from '@/navigation/routes';

import { BackButton } from '../bars/BackButton';
import { BlueHeader } from '../bars/BlueHeader';
import { ScreenMessage } from '../feedback/ScreenMessage';
import { isWebAddress } from './mayLoad';
import { PageView } from './PageView';

/** An external page inside the app, below a button that goes back. */
export const WebPage = ({ url = '', html, isStatic, onGoBack }: WebViewParams) => {
  const { top } = useSafeAreaInsets();
  const navigation = useNavigation();
  const goBack = onGoBack ?? navigation.goBack;

  return (
    <Box flex={1}>
      <BlueHeader leftContent={<BackButton white onPress={goBack} />} pt={top + 20} />
      {html || isWebAddress(url) ? (
        <PageView url={url} html={html} isStatic={isStatic} onBack={goBack} />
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
