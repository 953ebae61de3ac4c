import { useNavigation } from '@react-navigation/native';

import { ScreenMessage } from '@/components/feedback/ScreenMessage';

/** Stands on the routes whose screens are still being built. */
export const ComingSoon = () => {
  const navigation = useNavigation();
  return (
    <ScreenMessage
      title="Em breve por aqui"
      text="Esta parte do Tarvio ainda está sendo construída."
      action="Voltar"
      onPress={() => navigation.canGoBack() && navigation.goBack()}
    />
  );
};
