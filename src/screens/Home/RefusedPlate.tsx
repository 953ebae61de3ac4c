import { useNavigation } from '@react-navigation/native';
import type { ComponentProps } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { formatLicensePlate } from '@/api/vehicle/vehicleFormat';
import { getPlateRefusal, NEEDS_RENAVAM, readServiceTexts } from '@/components/vehicle/plateRefusal';
import { Box, Button, colors, Disclaimer, Icons, Link, Row, Typography } from '@/design-system';
import { fetchVehicleStatusResponses } from '@/hooks/vehicle/useFetchVehicleMutation';
import { httpStatus } from '@/platform/http';

type RefusedPlateProps = {
  error: unknown;
  /** The plate as the person typed it. */
  plate: string;
  onCorrect: (plate: string) => void;
};

/** Explains why there is no vehicle for the typed plate, and what the person can do. */
export const RefusedPlate = ({ error, plate, onCorrect }: RefusedPlateProps) => {
  const navigation = useNavigation();
  const status = httpStatus(error) ?? 0;

  const informRenavam = () => {
    sendEvent('CLICOU_NO_BOTAO_INFORMAR_RENAVAM_TELA_VEICULO', { PLACA: plate.toUpperCase() });
    navigation.navigate('RenavamAndCpfOrCnpj', { plate });
  };

  return (
    <>
      <Row alignItems="center" mb="16px">
        <Icons icon="Automovel" fill={colors.neutral_darkest} />
        <Typography type="subtitle2" ml="8px" role="heading">
          Situação do Veículo
        </Typography>
      </Row>
      <Typography type="subtitle1" mb="16px">
        {formatLicensePlate(plate.toUpperCase())}
      </Typography>
      <Disclaimer
        {...(NOTICES[status] ?? FAILURE)}
        text={readServiceTexts(error).text || getPlateRefusal(error).text}
      />
      {status === NEEDS_RENAVAM && (
        <Box mt="24px">
          <Button outlined text="Informar Renavam" onPress={informRenavam} />
        </Box>
      )}
      <Box alignItems="center" mt="24px">
        <Link type="DARK" text="Adicionar outro veículo" onPress={() => onCorrect(plate)} />
      </Box>
    </>
  );
};

type Notice = Pick<ComponentProps<typeof Disclaimer>, 'type' | 'iconName' | 'color'>;

const NOTICES: Partial<Record<number, Notice>> = {
  [fetchVehicleStatusResponses.NOT_FOUND]: { iconName: 'Info', color: 'YELLOW' },
  [NEEDS_RENAVAM]: { iconName: 'Warning', color: 'YELLOW' },
};

const FAILURE: Notice = { type: 'secondary', iconName: 'Info', color: 'INFO' };
