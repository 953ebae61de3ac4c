import { useNavigation, useRoute } from '@react-navigation/native';
import { ScrollView, StyleSheet } from 'react-native';

import { sendEvent } from '@/analytics/analytics';
import { formatLicensePlate } from '@/api/vehicle/vehicleFormat';
import { RemotePicture } from '@/components/media/RemotePicture';
import { getPlateRefusal, type PlateRefusal, readServiceTexts } from '@/components/vehicle/plateRefusal';
import { Button, colors, Typography } from '@/design-system';
import { VehicleIsLate } from '@/hooks/plate/waitForVehicle';
import { useUser } from '@/hooks/user/useUser';
import { useFetchVehicleMutation } from '@/hooks/vehicle/useFetchVehicleMutation';
import { saveLicensePlateStatusResponses, useSavePlateMutation } from '@/hooks/vehicle/useSavePlateMutation';
import { isTimeout } from '@/platform/http';

/** Explains why no vehicle was found for the last typed plate, and what the person can do. */
export const VehicleErrorComponent = () => {
  const navigation = useNavigation();
  const { name } = useRoute();
  const { hasVehicle } = useUser();
  const lookUp = useFetchVehicleMutation();
  const saving = useSavePlateMutation();
  const { error, errorStatus } = lookUp;
  const plate = lookUp.variables?.plate ?? '';
  // If the look-up didn't finish, its result is unknown, and the RENAVAM wouldn't help.
  const isUnended = error instanceof VehicleIsLate || isTimeout(error);
  const { picture, action, ...words } = FAILURES[isUnended ? ERROR : (errorStatus ?? 0)] ?? UNFOUND;
  const said = readServiceTexts(error);
  const { title, text } = errorStatus === LIMIT ? getPlateRefusal(error) : words;

  const giveAnother = () => navigation.navigate('VehicleEdit', { previousScreen: name, autoFillPlate: plate });
  const informRenavam = () => {
    sendEvent('CLICOU_NO_BOTAO_INFORMAR_RENAVAM_TELA_VEICULO', { PLACA: plate.toUpperCase() });
    navigation.navigate('RenavamAndCpfOrCnpj', { plate });
  };
  const returnToVehicle = () => {
    lookUp.reset();
    saving.reset();
  };

  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <RemotePicture path={picture} width={200} height={160} />
      {plate ? (
        <Typography type="subtitle2" align="center" mt="16px">
          {formatLicensePlate(plate.toUpperCase())}
        </Typography>
      ) : null}
      <Typography type="subtitle1" color="neutral_dark" align="center" role="heading" mt="16px">
        {said.title || title}
      </Typography>
      <Typography type="body2" align="center" mt="16px" mb="32px">
        {said.text || text}
      </Typography>
      <Button contained w="100%" text={action} onPress={action === RENAVAM ? informRenavam : giveAnother} />
      {action === RENAVAM && <Button w="100%" mt="8px" text={ANOTHER} onPress={giveAnother} />}
      {hasVehicle && <Button w="100%" mt="8px" text="Ver meu veículo atual" onPress={returnToVehicle} />}
    </ScrollView>
  );
};

type Failure = PlateRefusal & { picture: string; action: string };

const { ERROR, NOT_FOUND, FORBIDDEN: LIMIT } = saveLicensePlateStatusResponses;
const RENAVAM = 'Informar Renavam';
const ANOTHER = 'Adicionar outro veículo';

const UNFOUND: Failure = {
  picture: 'img/FallbackVeiculo-vermelho.png',
  title: 'Ops! Algo deu errado...',
  text: 'Não foi possível carregar as informações do seu veículo. Mas fique tranquilo, você ainda pode nos dizer seu Renavam para que possamos encontrar os dados certos',
  action: RENAVAM,
};

const FAILURES: Partial<Record<number, Failure>> = {
  [ERROR]: {
    picture: 'img/FallbackVeiculo-azul.png',
    title: 'Ops! Algo deu errado...',
    text: 'Devido a uma instabilidade de nossa fonte de dados, não conseguimos consultar os dados do seu veículo.\n\nTente novamente mais tarde',
    action: 'Tentar novamente',
  },
  [NOT_FOUND]: {
    picture: 'img/FallbackVeiculo-amarelo.png',
    title: 'Não atendemos seu estado',
    text: 'Por enquanto não é possível consultar placas do seu estado, mas estamos acelerando para chegar até você!',
    action: ANOTHER,
  },
  // The text for this error is the same in the whole app. The RENAVAM isn't offered, because it would need one more
  // look-up.
  [LIMIT]: { ...UNFOUND, picture: 'img/FallbackVeiculo-amarelo.png', action: ANOTHER },
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.neutral_white },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
});
