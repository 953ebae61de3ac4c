import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { sendEventAndBraze, sendEventFirebase } from '@/analytics/analytics';
import { lookAgain } from '@/api/queryClient';
import { Loading } from '@/components/feedback/Loading';
import { PieceBoundary } from '@/components/feedback/PieceBoundary';
import { TryAgain } from '@/components/feedback/TryAgain';
import { OpenProposals } from '@/components/orders/OpenProposals';
import { VehicleInformation } from '@/components/services/VehicleInformation';
import { Box, colors, PageHeader, Typography } from '@/design-system';
import { useHasLittleRoom } from '@/design-system/useAppWidth';
import { usePaidJustos } from '@/hooks/insurance/usePaidJustos';
import { lookAgainAtLoan } from '@/hooks/loans/useRefi';
import { useLeadOn } from '@/hooks/navigation/useLeadOn';
import { useOpenProposals } from '@/hooks/orders/useOpenProposals';
import { useIsPatient } from '@/hooks/query/useIsPatient';
import { useRefreshOnFocus } from '@/hooks/query/useRefreshOnFocus';

import { offers, ownServices } from './cards';
import { useServices } from './useServices';

/** The partners' services: first those that the person has, then the offers. */
export const ServicesScreens = () => {
  const { shows, isLoading, isError, isFetching, refetch } = useServices();
  const own = ownServices.filter(({ name }) => shows[name]);
  const open = useOpenProposals();
  const isPatient = useIsPatient();
  // The offers wait, because cards that load later above them would push them down under the person's finger.
  const offered = isLoading && isPatient ? [] : offers.filter(({ name }) => shows[name]);
  // With large texts, the vehicle's name would push the button for help out of view.
  const hasRoom = !useHasLittleRoom();
  useTellServices();
  useTellPaidInsurance();
  useRefreshOnFocus(() => {
    void lookAgain(['vehicleAssist']);
    void lookAgain(['getAllInsurancesSuhai']);
    lookAgainAtLoan();
  });

  return (
    <ScrollView style={styles.page}>
      <PageHeader title="Serviços" leftIcon="Loja" />
      <Box px="24px" pb="40px" style={styles.list}>
        {hasRoom && <VehicleInformation />}
        {own.length > 0 && (
          <Typography type="subtitle2" color="neutral_dark" role="heading">
            Meus serviços
          </Typography>
        )}
        <Cards cards={own} />
        <OpenProposals />
        {own.length > 0 && offered.length > 0 && (
          <Typography type="subtitle1" role="heading">
            Serviços do Tarvio
          </Typography>
        )}
        <Cards cards={offered} />
        {!hasRoom && <VehicleInformation />}
        {isLoading && <Loading />}
        {!isLoading && isError && (
          <TryAgain text="Não conseguimos atualizar todos os serviços." onPress={refetch} isTrying={isFetching} />
        )}
        {!isLoading && !isError && own.length + offered.length + open.length === 0 && (
          <Typography color="neutral_dark">Ainda não há serviços para o seu veículo.</Typography>
        )}
      </Box>
    </ScrollView>
  );
};

const Cards = ({ cards }: { cards: typeof offers }) =>
  cards.map(({ name, component: Card }) => (
    <PieceBoundary key={name} place={`Erro na aba de serviços ao renderizar ${name}`}>
      <Card />
    </PieceBoundary>
  ));

/** Opens only once. If the person comes back, they want to see the services. */
const useTellPaidInsurance = () => {
  const { isPaid, open } = usePaidJustos();
  const [hasOpened, setOpened] = useState(false);
  useLeadOn(isPaid && !hasOpened, () => {
    setOpened(true);
    open();
  });
};

const useTellServices = () =>
  useEffect(() => {
    sendEventAndBraze('ENTROU_NA_ABA_DE_SERVICOS');
    sendEventFirebase('app_assistance_screenView', { screen: 'services' });
  }, []);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.neutral_white },
  list: { gap: 16 },
});
