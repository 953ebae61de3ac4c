import { use } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { quotedLoanTerms } from '@/api/loans/listedLoan';
import { getScreenNameAccordingBvBankProposalStatus } from '@/components/orders/openUnifiedOrder';
import { useProposing } from '@/hooks/loans/useProposing';

import { bvClient, type BvLoan } from '../bvClient';
import { type BvFormValues, IsFromAllOffers } from '../bvForm';
import { useEndBv } from '../routes';

/** Sends the proposal to BV, and opens the screen for its result. After a failure, everything stays for another try. */
export const useSendBvProposal = () => {
  const isFromAllOffers = use(IsFromAllOffers);
  const end = useEndBv();
  const { state, error, propose } = useProposing<Partial<BvLoan>>('BV', {
    onMade: ({ status = 'PENDENTE' }) => {
      sendEvent('CONCLUIU_A_ETAPA_DE_CRIACAO_DA_PROPOSTA_BV');
      end(getScreenNameAccordingBvBankProposalStatus({ status }) ?? 'BvBankProposalPendenteScreen');
    },
    onRefused: () => end('BvBankProposalDeniedScreen', { comeToThisScreenFrom: 'Tela de criação da proposta' }),
  });

  const send = (proposal: BvFormValues) => {
    const { user, vehicle, bank } = proposal;
    return propose({
      terms: termsOf(proposal),
      answers: { user, vehicle, bank },
      send: () =>
        isFromAllOffers ? bvClient.createBVRefiProposal(withNumbers(proposal)) : bvClient.sendBvProposal(proposal),
    });
  };

  return { state, error, send };
};

const termsOf = ({ vehicle: { vehicleId }, proposalDetails, credit }: BvFormValues) =>
  quotedLoanTerms('BV', vehicleId, proposalDetails, credit?.loanAmount);

/** For an offer from the simulation with all lenders, the service needs numbers. BV's lists may have them as texts. */
const withNumbers = ({ user, ...proposal }: BvFormValues): BvFormValues => ({
  ...proposal,
  user: { ...user, profession: Number(user.profession), maritalStatus: Number(user.maritalStatus) },
});
