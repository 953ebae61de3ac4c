import { useEffect, useState } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { formatLicensePlate } from '@/api/vehicle/vehicleFormat';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { AnimatedLoader } from '@/components/loaders/AnimatedLoader';
import { ParcelasETotalAPagar, ValorAReceberWithIcon } from '@/components/loans/loanFigures';
import { ProposalFailed } from '@/components/loans/ProposalFailed';
import { ProposalNotConfirmed } from '@/components/loans/ProposalNotConfirmed';
import { SummaryCard } from '@/components/loans/SummaryCard';
import { Box, Card, Separator, Typography } from '@/design-system';
import { useServedLabel } from '@/hooks/query/useServedOptions';
import { formatCpf } from '@/utils/documents';
import { typeDecoder } from '@/utils/masks/typeDecoder';

import { proposalOf, useSimForm } from '../simForm';
import { SIM_LISTS } from './lists';
import { useCreateProposal } from './useCreateProposal';

/** A last check of the data before they are sent. */
export const SimConfirmData = () => {
  const { getValues } = useSimForm();
  const [proposal] = useState(() => proposalOf(getValues()));
  const { vehicle } = getValues('simulationPayload');
  const { state, error, create } = useCreateProposal();
  const { user, proposalDetails, bank } = proposal;
  const { loanTerm, loanTermAmount: installmentAmount, loanAmountReleased, monthlyInterestRate } = proposalDetails;
  const { address } = user;
  const bankName = useServedLabel({ from: SIM_LISTS.banks }, bank.bank);
  useEffect(() => sendEvent('VISUALIZOU_CONFIRMACAO_DAS_INFORMACOES_SIM'), []);

  if (state === 'held') return <ProposalNotConfirmed lender="O Empréstimo SIM" error={error} />;
  return (
    <ServicesLayout
      step={4}
      totalSteps={4}
      title="Confirme as informações"
      buttonTitle="Criar proposta"
      isLoading={state === 'sending'}
      onPressFixedButton={() => void create(proposal, vehicle.vehicleId)}
      callToActionContainerProps={{ pt: '24px' }}
      showsEnd={state === 'failed'}
    >
      <Box style={{ gap: 16 }}>
        <Card y="16px">
          <ValorAReceberWithIcon partner="SIM" amount={loanAmountReleased} />
          <Separator />
          <ParcelasETotalAPagar {...{ loanTerm, installmentAmount, monthlyInterestRate }} />
        </Card>
        <Typography type="body2" weight={700} color="neutral_dark" role="heading">
          Suas informações
        </Typography>
        <SummaryCard icon="Pessoa" title={user.name} lines={[`CPF ${formatCpf(user.cpf)}`]} />
        <SummaryCard
          icon="Automovel"
          title={`${vehicle.brand} ${vehicle.version || (vehicle.creditas?.model ?? '')}`}
          lines={[vehicle.plate && formatLicensePlate(vehicle.plate)]}
        />
        <SummaryCard
          icon="Home"
          title={`${address.address}, ${address.number}`}
          lines={[
            address.neighborhood,
            `${address.city} / ${address.state}`,
            `CEP ${typeDecoder('zip-code').input(address.zipcode)}`,
          ]}
        />
        <SummaryCard
          icon="Banco"
          title={bankName}
          lines={[`Ag. ${bank.agency}`, `c/c ${bank.account}-${bank.accountDigit}`]}
        />
        {state === 'failed' && <ProposalFailed error={error} />}
      </Box>
      <AnimatedLoader isVisible={state === 'sending'} error={state === 'failed'} stepsString={STAGES} />
    </ServicesLayout>
  );
};

const STAGES = [
  'Analisando suas informações',
  'Reunindo dados do veículo',
  'Preparando sua proposta',
  'Conectando com o banco',
  'Enviando para o parceiro',
];
