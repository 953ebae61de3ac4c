import { amplitudeEventClicouEmQuerSaberMaisDoEmprestimo } from '@/analytics/funnels/loans';
import { Box, Icons, Link, Row, Typography } from '@/design-system';
import { useConfig } from '@/hooks/config/useRemoteConfig';

import { openChatWithText } from '../help/openChatWithText';

/** Monthly rates in percent. The first is the lender's own. */
const COLUMNS = [
  { title: 'Veículo garantia', rate: 3, color: '#FFD500' },
  { title: 'Crédito pessoal', rate: 6, color: '#E1E2E1' },
  { title: 'Cheque especial', rate: 7, color: '#9FA5AF' },
  { title: 'Cartão de crédito', rate: 15, color: '#454A53' },
];

const HIGHEST_BAR = 128;
const HIGHEST_RATE = 15;

const SOURCE =
  'demais taxas têm como referência a média por modalidade publicada pelo Banco Central em fevereiro de 2023.';

type InterestRateComparisonProps = {
  tela: 'Proposta de valor' | 'Calculadora';
  /** In percent. */
  vehicleGuaranteePercentage?: number;
};

/** Compares a loan secured by the vehicle with other loans. */
export const InterestRateComparison = ({ tela, vehicleGuaranteePercentage = 3 }: InterestRateComparisonProps) => {
  const chat = useConfig('interestRateComparisonUrl');
  const isLanding = tela === 'Proposta de valor';

  const askMore = () => {
    openChatWithText(
      chat!,
      isLanding
        ? 'Oi Tarvio, gostaria de saber mais sobre empréstimos'
        : 'Oi Tarvio, quero saber mais sobre empréstimos',
    );
    amplitudeEventClicouEmQuerSaberMaisDoEmprestimo({ tela });
  };

  return (
    <Box style={{ gap: 16 }}>
      <Box>
        <Typography type="subtitle2" weight={600} role="heading">
          Faça o melhor negócio para você
        </Typography>
        <Typography type="caption">Compare as taxas de juros de diferentes modalidades de crédito</Typography>
      </Box>
      <Row alignItems="flex-end">
        {COLUMNS.map((column, index) => (
          <Column
            key={column.title}
            {...column}
            {...(index === 0 && { rate: vehicleGuaranteePercentage, isOwn: true })}
          />
        ))}
      </Row>
      <Typography type="caption">
        {isLanding
          ? `Exceto a taxa de “Veículo em garantia”, as ${SOURCE}`
          : `"No Tarvio" se refere à média das taxas oferecidas pelos parceiros do Tarvio. As ${SOURCE}`}
      </Typography>
      {chat ? (
        <Link role="button" type="DARK" icon="Info" text="Quer saber mais sobre empréstimos?" onPress={askMore} />
      ) : null}
    </Box>
  );
};

type ColumnProps = (typeof COLUMNS)[number] & { isOwn?: boolean };

const Column = ({ title, rate, color, isOwn }: ColumnProps) => (
  <Box flex={1} mx="8px" alignItems="center" style={{ gap: 8 }}>
    {isOwn && (
      <Box w={36} h={36} borderRadius={18} bg={color} alignItems="center" justifyContent="center">
        <Icons icon="Dinheiro2" width={16} height={16} fill="#131416" />
      </Box>
    )}
    <Typography type="caption" weight={700} align="center">
      {rateLabel(rate)}
    </Typography>
    <Box w="100%" h={(rate / HIGHEST_RATE) * HIGHEST_BAR} bg={color} />
    <Typography type="caption" weight={700} align="center">
      {title}
    </Typography>
  </Box>
);

const rateLabel = (rate: number) => `${Number.isInteger(rate) ? rate : rate.toFixed(2).replace('.', ',')}% a.m.`;
