import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet } from 'react-native';

import { sendEvent, sendEventBraze } from '@/analytics/analytics';
import { RemotePicture } from '@/components/media/RemotePicture';
import { Button, colors, Typography } from '@/design-system';

/** Asks a person without a vehicle to add one. `source` is the screen's name for the analytics. */
export const VehicleWithoutVehicle = ({ source }: { source: string }) => {
  const navigation = useNavigation();
  const addVehicle = () => {
    sendEvent('CLICOU_NO_BOTAO_ADICIONAR_VEICULO', { TELA: source });
    sendEventBraze('CLICOU_NO_BOTAO_ADICIONAR_VEICULO', { SOURCE: source });
    navigation.navigate('VehicleEdit', { previousScreen: 'WithoutVehicle' });
  };
  return (
    <ScrollView bounces={false} style={styles.page} contentContainerStyle={styles.content}>
      <RemotePicture path="img/car-faded.png" width={200} height={120} />
      <Typography type="subtitle1" weight={700} role="heading" align="center" mt="24px">
        Nenhum veículo cadastrado
      </Typography>
      <Typography align="center" mt="8px" mb="32px">
        Para visualizar informações do seu veículo, adicione a sua placa!
      </Typography>
      <Button contained w="100%" text="Cadastre seu veículo" onPress={addVehicle} />
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.neutral_white },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
});
