import { useNavigation } from '@react-navigation/native';
import { useWatch } from 'react-hook-form';

import { isWholeQuotation } from '@/api/loans/quotation';
import type { SimulationEntity, SimulationOutput } from '@/api/loans/simulation';
import { OfferCard } from '@/components/loans/OfferCard';
import { Box, Typography } from '@/design-system';

import type { MultiRefiFormValues } from '../form';

type OfertasEncontradasProps = {
  simulation: SimulationEntity;
  /** Returns true if the offers no longer match the amount. Then new ones are already loading. */
  askAnew: () => boolean;
};

type Offer = SimulationOutput['offers'][string][number];

/** BV and SIM need all their own figures back with the proposal. */
export const canBeTaken = ({ partner, offer }: Offer) =>
  partner === 'CREDITAS' || (['BV', 'SIM'].includes(partner) && isWholeQuotation(offer.proposalDetails));

/** The offers for the chosen term. Each one opens the steps of its lender. */
export const OfertasEncontradas = ({ simulation, askAnew }: OfertasEncontradasProps) => {
  const { simulationPayload, simulationResponse } = simulation;
  const navigation = useNavigation();
  const term = useWatch<MultiRefiFormValues, 'loanTerm'>({ name: 'loanTerm' });
  const shown = (simulationResponse?.offers[String(term)] ?? []).filter(canBeTaken);

  const pick = ({ partner, offer }: Offer) => {
    if (askAnew()) return;
    if (partner === 'CREDITAS') {
      navigation.navigate('MultiRefiStack', {
        screen: 'CreditasLoanPickedSimulation',
        params: { pickedSimulation: offer },
      });
    } else if (partner === 'BV' && offer.proposalDetails) {
      navigation.navigate('BvBankCOPYStack', {
        screen: 'BvBankPickedQuotationDetailScreen',
        params: { selectedPlan: offer.proposalDetails, simulationPayload },
      });
    } else if (partner === 'SIM') {
      navigation.navigate('SimStack', {
        screen: 'SimProposalBankDetailsScreen',
        params: { selectedPlan: offer, simulationPayload },
      });
    }
  };

  return (
    <Box style={{ gap: 16 }}>
      <Typography type="subtitle2" role="heading">
        Ofertas encontradas
      </Typography>
      {shown.map((entry) => (
        <OfferCard
          key={`${entry.partner} ${entry.offer.installmentAmount}`}
          partner={entry.partner}
          offer={entry.offer}
          onPress={() => pick(entry)}
          hideTotals
        />
      ))}
    </Box>
  );
};
