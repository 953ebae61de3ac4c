import { ScrollView, StyleSheet } from 'react-native';

import { CloseButton } from '@/components/bars/CloseButton';
import { ScreenMessage } from '@/components/feedback/ScreenMessage';
import { Layout } from '@/components/layout/Layout';
import { VehicleLoading } from '@/components/loaders/VehicleLoading';
import { PictureHeading } from '@/components/media/PictureHeading';
import { Box, Typography } from '@/design-system';
import { useGoBack } from '@/design-system/useGoBack';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

import { OwnerDocumentForm } from './OwnerDocumentForm';

/** Asks who owns the current vehicle, if the services have found that its documents don't match. */
export const UpdateUserCPF = () => {
  const { data: vehicle, isLoading, refetch } = useVehicle();

  return (
    <Layout noPadding>
      <Box alignItems="flex-start" px="16px" pt="32px" pb="24px">
        <CloseButton onPress={useGoBack()} />
      </Box>
      {isLoading ? (
        <VehicleLoading />
      ) : vehicle.licensePlate ? (
        <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
          <PictureHeading path="img/FallbackCNH1.png" width={74} height={90} mb="16px">
            Você precisa atualizar algumas informações
          </PictureHeading>
          <Typography color="neutral_dark" mb="24px">
            Para continuar visualizando as informações de seu veículo, você precisar atualizar os seguintes dados:
          </Typography>
          <Detail label="Placa" text={vehicle.licensePlate} />
          <Detail label="Renavam" text={vehicle.renavam} />
          <OwnerDocumentForm vehicle={vehicle} />
        </ScrollView>
      ) : (
        <ScreenMessage
          title="Não conseguimos carregar seu veículo"
          text="Confira sua conexão e tente de novo."
          action="Tentar de novo"
          onPress={() => void refetch()}
        />
      )}
    </Layout>
  );
};

const Detail = ({ label, text }: { label: string; text: string }) => (
  <Typography mb="8px">
    <Typography weight={700}>{`${label}: `}</Typography>
    {text}
  </Typography>
);

const styles = StyleSheet.create({ content: { paddingHorizontal: 24 } });
