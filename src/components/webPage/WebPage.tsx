import { useNavigation } from '@react-navigation/native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Box } from '@/design-system';

import { BackButton } from '../bars/BackButton';
import { BlueHeader } from '../bars/BlueHeader';
import { ScreenMessage } from '../feedback/ScreenMessage';
import { isWebAddress } from './mayLoad';
import { PageView } from './PageView';

type WebPageProps = {
  url?: string;
  /** A document of the caller's own, in place of an address. */
  html?: string;
  /** In place of going back one screen. */
  onGoBack?: () => void;
};

/** A page of others inside the app, under a way back. */
export const WebPage = ({ url = '', html, onGoBack }: WebPageProps) => {
  const { top } = useSafeAreaInsets();
  const navigation = useNavigation();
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
