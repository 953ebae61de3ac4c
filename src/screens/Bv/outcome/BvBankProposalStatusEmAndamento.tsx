import { SentDocumentsCard } from '@/components/loans/documentCards';
import { ParcelasETotalAPagar, ValorAReceberWithIcon } from '@/components/loans/loanFigures';
import { ProposalScreen } from '@/components/loans/ProposalScreen';
import { Box, Card, Disclaimer, Separator } from '@/design-system';

import type { BvLoan } from '../bvClient';
import { grantedTerms } from './grantedTerms';
import { PropostaValidaAte, StatusPage } from './StatusPage';
import { useFollowStatus } from './useFollowStatus';

export const BvBankProposalStatusEmAndamento = () => (
  <ProposalScreen partner="BV" headerTitle="" Content={EmAndamento} />
);

/** BV is checking the documents, or is arranging the last details with the person. */
const EmAndamento = ({ proposal }: { proposal: BvLoan }) => {
  const { status, willExpire } = proposal;
  useFollowStatus(proposal);
  const { loanAmount, loanTerm, installmentAmount, total } = grantedTerms(proposal);
  return (
    <StatusPage picture="img/fallback-azul.png" title="Em andamento">
      {loanAmount ? (
        <Card y="16px">
          <ValorAReceberWithIcon partner="BV" amount={loanAmount} />
          {loanTerm && installmentAmount ? (
            <Box style={{ gap: 16 }}>
              <Separator />
              <ParcelasETotalAPagar {...{ loanTerm, installmentAmount, total }} />
            </Box>
          ) : null}
          <PropostaValidaAte date={willExpire} />
        </Card>
      ) : null}
      {status === 'DOCUMENTOS_ENVIADOS' ? (
        <SentDocumentsCard
          color="INFO"
          text="Seus documentos foram enviados. <b>Mantenha o contato com o Banco BV para continuar seu processo.</b>"
        />
      ) : (
        <Disclaimer
          type="secondary"
          color="INFO"
          iconName="Info"
          text="Seu pedido de empréstimo está em andamento. Mantenha o contato com o Banco BV para concluir o processo."
        />
      )}
    </StatusPage>
  );
};
