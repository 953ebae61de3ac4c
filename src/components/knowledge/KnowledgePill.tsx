import { useNavigation } from '@react-navigation/native';

import { sendEvent } from '@/analytics/analytics';
import { Box, type BoxProps, InformativeButton } from '@/design-system';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';

type KnowledgePillProps = BoxProps & {
  /** The place of the line, with the codes of the remote configuration. */
  screen: string;
  component: string;
  disabled?: boolean;
};

/** A line that explains something, if the remote configuration has one for this place. */
export const KnowledgePill = ({ screen, component, disabled, ...box }: KnowledgePillProps) => {
  const navigation = useNavigation();
  const { knowledgePillConfig } = useTestABConfig();
  const pill = knowledgePillConfig?.pills?.find((one) => one.screen === screen && one.component === component);
  if (!pill?.message) return null;

  const explain = () => {
    sendEvent('INFORMATIVE_CLICK', { TELA: screen, TIPO: pill.message, CARD: component });
    navigation.navigate('KnowledgePillsScreen');
  };

  return (
    <Box {...box}>
      <InformativeButton text={pill.message} onPress={disabled ? undefined : explain} />
    </Box>
  );
};
