import { useState } from 'react';

import type { Debit } from '@/api/debits/debits';
import { Banner } from '@/components/cards/Banner';
import { InfoCard } from '@/components/cards/InfoCard';
import { TarvioHelpCard } from '@/components/cards/TarvioHelpCard';
import { TarvioIcons } from '@/components/cards/TarvioIcons';
import { CardCotaIpva } from '@/components/ipva/CardCotaIpva';
import { CardProgressIpva } from '@/components/ipva/CardProgressIpva';
import { CircleProgressStatic } from '@/components/ipva/CircleProgressStatic';
import { PillsHelpCard } from '@/components/knowledge/PillsHelpCard';
import { ProposalCard } from '@/components/orders/RefiServiceCard';
import { Box, colors, Icons, Row } from '@/design-system';

import { Sample } from './Section';

const debit: Debit = {
  id: 1,
  type: 'IPVA',
  debitType: 'IPVA',
  label: 'IPVA',
  description: 'Cota única',
  amount: 200_180,
  ano_exercicio: '2026',
  isPayable: true,
};
const quota: Debit = {
  ...debit,
  quota: 0,
  dueDate: Date.now(),
  discountPercentage: 3,
  descriptionDetail: '3% de desconto',
};
const installment: Debit = { ...debit, quota: 2, description: 'Parcela 2 de 5', dueDateLabel: '15/02/2027' };

const icon = <Icons icon="Estatistica" width={18} height={18} fill={colors.brand_primary_lightest} />;

export const OlderCards = () => {
  const [isOn, setOn] = useState(true);
  const ignore = () => undefined;

  return (
    <>
      <Sample title="Banner, TarvioHelpCard, TarvioIcons">
        <Box bg={colors.neutral_light} p="8px">
          <Banner
            title="Valor do veículo pela Fipe"
            description="Vem saber como a tabela Fipe está avaliando seu veículo"
            icon={icon}
            iconBg={colors.brand_primary_dark}
            link={{ screen: 'FipeModelSelection' }}
          />
        </Box>
        <Box bg={colors.neutral_light} p="8px">
          <Banner title="Valor do veículo pela Fipe" ctaText="Consultar agora" link="FipeModelSelection" />
        </Box>
        <TarvioHelpCard />
        <Row justifyContent="space-between">
          {(['Ajuda', 'Alerta', 'Check', 'Erro', 'Favorito', 'Fechar', 'MultaNotificacao', 'Warning'] as const).map(
            (name) => (
              <TarvioIcons key={name} icon={name} />
            ),
          )}
        </Row>
      </Sample>
      <Sample title="PillsHelpCard">
        <Box bg={colors.neutral_lightest} p="8px">
          <PillsHelpCard
            title="Pagamento confirmado"
            description="Avisamos a cada avanço do seu pedido."
            boldText="Sem ícone próprio, com um texto em negrito."
          />
        </Box>
      </Sample>
      <Sample title="RefiServiceCard">
        <Box bg={colors.neutral_lightest} p="8px" style={{ gap: 8 }}>
          <ProposalCard proposal={{ partner: 'CREDITAS', status: 'CREDITO_APROVADO', approvedAmount: 25_000 }} />
          <ProposalCard proposal={{ partner: 'BV', status: 'PENDENTE' }} />
          <ProposalCard proposal={{ partner: 'SIM', status: 'PENDENCIAS', approvedAmount: 8500 }} />
        </Box>
      </Sample>
      <Sample title="InfoCard">
        <InfoCard first="Dados da Conta" title="Nome" tipText="Cadastrar" action onPress={ignore} />
        <InfoCard title="E-mail" info="maria.aparecida.de.souza@exemplo.com.br" action onPress={ignore} />
        <InfoCard title="Receber novidades" switchButton switchValue={isOn} onValueChange={setOn} />
      </Sample>
      <Sample title="CardCotaIpva, CardProgressIpva, CircleProgressStatic">
        <CardCotaIpva debit={quota} />
        <Row style={{ gap: 16 }}>
          <CardCotaIpva small debit={{ ...quota, description: 'Cota única, que não cabe aqui' }} />
          <CircleProgressStatic />
        </Row>
        <CardProgressIpva debit={installment} remainingAmount={123_456} hasOverdue={false} />
      </Sample>
    </>
  );
};
