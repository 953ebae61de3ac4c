import { OtherProposal } from '@/api/sendProposal';
import { useEndOverServices } from '@/hooks/navigation/useEndOverServices';

import { ResultScreen } from '../feedback/ResultScreen';
import { loanInWords } from './loanInWords';

/**
 * Tells the person that the app doesn't know yet whether the proposal was made. Or that nothing was sent, because there is
 * another proposal. It offers no button to send it again.
 */
export const ProposalNotConfirmed = ({ lender, error }: { lender: string; error: unknown }) => {
  const end = useEndOverServices();
  return (
    <ResultScreen
      isEnd
      picture="img/fallback-azul.png"
      {...(error instanceof OtherProposal ? aboutOther(error) : aboutOwn(lender))}
      action="Ver meus pedidos"
      onPress={() => end('OrdersList', undefined)}
    />
  );
};

const aboutOwn = (lender: string) => ({
  title: 'Estamos confirmando sua proposta',
  text: `${lender} ainda não respondeu. Assim que a resposta chegar, sua proposta aparece nos seus pedidos.`,
});

const aboutOther = ({ terms, isUnconfirmed, isFormer }: OtherProposal) => {
  const loan = loanInWords(terms);
  const which = loan && `: ${loan}`;
  if (isUnconfirmed) {
    return {
      title: 'Estamos confirmando outra proposta sua',
      text: `Ainda não sabemos se chegou a proposta que você enviou antes${which}. Por isso não enviamos esta.`,
    };
  }
  return isFormer
    ? {
        title: 'Sua proposta anterior chegou',
        text: `Ela está nos seus pedidos, com os dados daquele envio${which}. Por isso não enviamos esta. Para corrigir algum dado, fale com a financeira.`,
      }
    : {
        title: 'Você já tem um pedido de empréstimo',
        text: `Ele está nos seus pedidos${which}. Enquanto estiver em andamento, não dá para fazer outro. Por isso não enviamos esta proposta.`,
      };
};
