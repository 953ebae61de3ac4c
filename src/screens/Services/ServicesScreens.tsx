import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { sendEventAndBraze, sendEventFirebase } from '@/analytics/analytics';
import { lookAgain } from '@/api/queryClient';
import { Loading } from '@/components/feedback/Loading';
import { TryAgain } from '@/components/feedback/TryAgain';
import { SteadyCards } from '@/components/layout/SteadyCards';
import { VehicleInformation } from '@/components/services/VehicleInformation';
import { TourScrollView } from '@/components/tour/TourScrollView';
import { Box, colors, PageHeader, Typography } from '@/design-system';
import { useHasLittleRoom } from '@/design-system/useAppWidth';
import { usePaidJustos } from '@/hooks/insurance/usePaidJustos';
import { lookAgainAtLoan } from '@/hooks/loans/useRefi';
import { useLeadOn } from '@/hooks/navigation/useLeadOn';
import { useUntoldProposals } from '@/hooks/orders/useOpenProposals';
import { useRefreshOnFocus } from '@/hooks/query/useRefreshOnFocus';

import { cards } from './cards';
import { useServices } from './useServices';

/** The partners' services: first those that the person has, then the offers. */
export const ServicesScreens = () => {
  const { hasOwn, hasOffers, isPlanOrdered, isLoading, isError, isFetching, refetch } = useServices();
  const isEmpty = useUntoldProposals().length === 0 && !hasOwn && !hasOffers;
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
    <TourScrollView style={styles.page}>
      <PageHeader title="Serviços" leftIcon="Loja" />
      <Box px="24px" pb="40px" style={styles.list}>
        {hasRoom && <VehicleInformation />}
        <View>
          <SteadyCards cards={cards} failure="Erro na aba de serviços ao renderizar" />
        </View>
        {!hasRoom && <VehicleInformation />}
        {isLoading && <Loading />}
        {!isLoading && isError && (
          <TryAgain text="Não conseguimos atualizar todos os serviços." onPress={refetch} isTrying={isFetching} />
        )}
        {!isLoading && !isError && isEmpty && (
          <Typography color="neutral_dark">
            {isPlanOrdered
              ? 'Seu plano de assistência aparece aqui assim que estiver ativo. Acompanhe em Pedidos.'
              : 'Ainda não há serviços para o seu veículo.'}
          </Typography>
        )}
      </Box>
    </TourScrollView>
  );
};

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
