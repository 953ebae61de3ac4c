import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { sendEvent, sendEventAndBraze, sendEventFirebase } from '@/analytics/analytics';
import type { InsuranceVehicleType } from '@/api/insurance/insurance';
import { Box, Card, colors, type IconName, Link, Row } from '@/design-system';
import { glyphs } from '@/design-system/glyphs';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { stateVehicleType } from '@/hooks/insurance/stateVehicleType';
import { useShouldShowInsurance } from '@/hooks/insurance/useShouldShowInsurance';
import { useUser } from '@/hooks/user/useUser';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { deviceKeys } from '@/platform/deviceKeys';
import { getMMKVInstance } from '@/platform/fastStore';

import { TarvioCard } from '../cards/TarvioCard';
import { ServiceCardInfo } from '../services/ServiceCardInfo';
import { SelectVehicleTypeDrawer } from './SelectVehicleTypeDrawer';

/** Offers an insurance for the current vehicle. `origin` is the place of this card, for the analytics. */
export const InsuranceServiceCardInfo = ({ origin }: { origin: string }) => {
  const navigation = useNavigation();
  const { phone = '' } = useUser().data.user;
  const { id, tipo, inferredType } = useVehicle().data;
  const { currentInsurance } = useShouldShowInsurance();
  const { multiInsuranceTip } = useTestABConfig().testABInsurancePriceTip;
  const [isAsking, setAsking] = useState(false);
  if (!currentInsurance) return null;
  const { property, metaProperty, destination } = currentInsurance;

  const open = () => {
    sendEvent('CLICOU_PARA_COTAR_SEGURO', {
      REDIRECIONAMENTO: property,
      LOCAL_DO_CARD: origin,
      STATUS: 'nova cotação',
      TIPO_VEICULO: metaProperty === 'Suhai' ? 'motocicleta' : 'carro',
    });
    sendEventFirebase('app_pier_click', {
      target: 'button',
      identifier: 'cotarSeguro',
      cardScreen: origin,
      redirecionamento: property,
    });
    if (tipo || inferredType) navigation.navigate(destination);
    else setAsking(true);
  };

  const goOnWith = (type?: InsuranceVehicleType) => {
    setAsking(false);
    if (type) stateVehicleType(phone, id, type);
    navigation.navigate('MultiInsuranceStackScreen', type ? undefined : { screen: 'MultiInsuranceError' });
  };

  return (
    <>
      <Card>
        <Box style={{ gap: 16 }}>
          <ServiceCardInfo
            title="Tarvio Seguros"
            description="O Tarvio te ajuda a achar o melhor seguro pro seu carro"
            icon="Escudo"
            iconBgColor="brand_primary_light"
            iconSize={24}
            tip={
              property === 'ZivozEveduru' && multiInsuranceTip ? { type: 'INFO', text: multiInsuranceTip } : undefined
            }
            onPress={open}
          />
          {!origin.startsWith('Buyer') && <MaybeAlertCard />}
        </Box>
      </Card>
      {isAsking && <SelectVehicleTypeDrawer handleCloseDrawer={() => setAsking(false)} onSelect={goOnWith} />}
    </>
  );
};

/**
 * The insurer's message for people who may have the wrong vehicle in the app. It shows until somebody closes it on this
 * device.
 */
const MaybeAlertCard = () => {
  const navigation = useNavigation();
  const { alertCard } = useShouldShowInsurance();
  const [isClosed] = useState(() => getMMKVInstance().getBoolean(deviceKeys.motorcycleAlertClosed));
  if (!alertCard || isClosed) return null;

  const keepClosed = () => {
    getMMKVInstance().set(deviceKeys.motorcycleAlertClosed, true);
    sendEventAndBraze('CLICOU_FECHAR_ALERT_MOTO');
  };
  return (
    <TarvioCard
      title={alertCard.title}
      description={alertCard.text}
      shapeIcon={{
        width: 32,
        height: 32,
        icon: Object.hasOwn(glyphs, alertCard.icon ?? '') ? (alertCard.icon as IconName) : 'Moto',
        iconColor: colors.status_info,
        background: colors.status_info_light,
      }}
      footer={
        <Row justifyContent="flex-end">
          <Link
            type="DARK"
            text="Trocar de veículo"
            icon="SetaDireita"
            onPress={() => navigation.navigate('VehicleEdit')}
          />
        </Row>
      }
      onClose={keepClosed}
    />
  );
};
