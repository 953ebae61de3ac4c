import { useNavigation } from '@react-navigation/native';

import { ResultScreen } from '@/components/feedback/ResultScreen';
import { Icons, Typography } from '@/design-system';

/** SIM won't lend. */
export const SimErrorScreen = () => {
  const navigation = useNavigation();
  return (
    <ResultScreen
      picture="img/fallback-vermelho.png"
      title="Empréstimo não aprovado"
      text="Por enquanto, não foi possível continuar com o seu pedido de empréstimo."
      action="Fechar"
      onPress={() => navigation.navigate('TabOutlet', { screen: 'ServicesScreen' }, { pop: true })}
    >
      <Typography type="body2">Vamos te avisar assim que isso mudar.</Typography>
      <Icons icon="EmprestimoSimLogo" width={64} height={64} />
    </ResultScreen>
  );
};
