import { Disclaimer } from '@/design-system';
import { LOAN } from '@/hooks/loans/listedLoan';
import { useOpenProposals } from '@/hooks/orders/useOpenProposals';

import { loanInWords } from '../loans/loanInWords';

/** Says what partners haven't confirmed yet, so that nobody takes it for lost, or sends it again. */
export const OpenProposals = () =>
  useOpenProposals().map(({ id, scope, terms }) => (
    <Disclaimer
      key={id}
      type="secondary"
      color="INFO"
      iconName="Info"
      text={
        scope === LOAN
          ? `Estamos confirmando sua proposta de empréstimo: ${loanInWords(terms)}. Ela aparece aqui assim que a resposta chegar.`
          : 'Estamos confirmando seu pedido de seguro. Ele aparece aqui assim que a resposta chegar.'
      }
    />
  ));
