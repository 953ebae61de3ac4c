import { useNavigation } from '@react-navigation/native';

import { ResultScreen } from '../feedback/ResultScreen';

/** A proposal may have been made, and nobody can tell yet: the person isn't invited to send it again. */
export const ProposalNotConfirmed = ({ lender }: { lender: string }) => {
  const navigation = useNavigation();
  return (
    <ResultScreen
      isEnd
      picture="img/fallback-azul.png"
      title="Estamos confirmando sua proposta"
      text={`${lender} ainda não respondeu. Assim que a resposta chegar, sua proposta aparece nos seus pedidos.`}
      action="Ver meus pedidos"
      onPress={() => navigation.navigate('TabOutlet', { screen: 'Orders' }, { pop: true })}
    />
  );
};
