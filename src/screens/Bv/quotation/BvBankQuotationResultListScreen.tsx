/*
 * Shows the offers of the simulation and passes the picked one's details on as a navigation
 * parameter. It reads the same `useBvSimulation` hook as the loading screen, and handles waiting
 * and failure itself too. A successful but empty answer leaves through the stack's error
 * navigation.
 */
import { useEffect } from 'react';

import { failureText } from '@/components/feedback/failureText';
import { Loading } from '@/components/feedback/Loading';
import { TryAgain } from '@/components/feedback/TryAgain';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { OfferCard } from '@/components/loans/OfferCard';
import { Box } from '@/design-system';

import { DisclaimerSimulationBvBank } from '../offer/DisclaimerSimulationBvBank';
import { onErrorNavigationBvStack, useBvNavigation } from '../routes';
import { useBvSimulation } from './useBvSimulation';

/** BV's offers. An empty list means that BV refuses the loan. */
export const BvBankQuotationResultListScreen = () => {
  const navigation = useBvNavigation();
  // During a refetch the earlier `data` stays, so the loader can stand above offers that are
  // already shown.
  const { data: offers = [], isSuccess, isFetching, isError, error, refetch } = useBvSimulation();
  // `offers` is also empty while the request runs and after it fails, because of the default.
  // Without `isSuccess`, both would count as a refusal.
  const isDenied = isSuccess && offers.length === 0;
  // Navigation is a side effect, so it waits for the render to finish.
  useEffect(() => {
    if (isDenied) onErrorNavigationBvStack(navigation, 'BvBankQuotationResultListScreen');
  }, [isDenied, navigation]);

  return (
    <ServicesLayout headerTitle="Tarvio Empréstimos" customIcon="Fechar">
      {isFetching && <Loading />}
      {isError && !isFetching && <TryAgain text={failureText(error)} onPress={() => void refetch()} />}
      {offers.length > 0 && (
        <Box style={{ gap: 24 }}>
          {offers.map((offer) => (
            <OfferCard
              key={offer.proposalDetails.simulationCode}
              partner="BV"
              offer={offer}
              onPress={() =>
                navigation.navigate('BvBankPickedQuotationDetailScreen', { selectedPlan: offer.proposalDetails })
              }
            />
          ))}
          <DisclaimerSimulationBvBank />
        </Box>
      )}
    </ServicesLayout>
  );
};
