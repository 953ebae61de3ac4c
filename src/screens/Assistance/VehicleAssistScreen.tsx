import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import type { VehicleAssistControl } from '@/api/assistance/vehicleAssistApi';
import { lookAgain } from '@/api/queryClient';
import { VehicleTopContainer } from '@/components/bars/VehicleTopContainer';
import { Loading } from '@/components/feedback/Loading';
import { TryAgain } from '@/components/feedback/TryAgain';
import { openChatWithText } from '@/components/help/openChatWithText';
import { LatePart } from '@/components/layout/LatePart';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { TarvioButton } from '@/components/layout/TarvioButton';
import { ErrorModal } from '@/components/modals/ErrorModal';
import { callAssistance, digitsOf } from '@/components/services/callAssistance';
import { chatWithNumber } from '@/config/outsideLinks';
import { getVehicleAssistConfig } from '@/config/vehicleAssist';
import { Box, Tip, Typography } from '@/design-system';
import { useCurrentVehicleAssist } from '@/hooks/assistance/useVehicleAssist';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { useParams } from '@/hooks/navigation/useParams';
import { useRefreshOnFocus } from '@/hooks/query/useRefreshOnFocus';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

import { getAssistChat } from './getAssistChat';

/** The vehicle's assistance plan, with buttons to get help. These work even before the plan's data have loaded. */
export const VehicleAssistScreen = () => {
  const vehicle = useVehicle().data;
  const { carName = vehicle.model, carPlate = '' } = useParams<'VehicleAssistScreen'>();
  const {
    data: plan,
    isLoading,
    isError,
    isFetching,
    refetch,
  } = useCurrentVehicleAssist({ useCase: 'VEHICLE_ASSIST' });
  useRefreshOnFocus(() => lookAgain(['vehicleAssist']));

  return (
    <ServicesLayout headerTitle="Assistência Tarvio">
      {/* A space keeps the line of what isn't known yet. Otherwise the button for help would move. */}
      <VehicleTopContainer
        hasFipeModelCar
        carModel={carName || ' '}
        carPlate={vehicle.licensePlate || carPlate || ' '}
        pt="0px"
      />
      <Box alignItems="center" py="24px" style={{ gap: 24 }}>
        {plan && !plan.vehicleId ? <NoPlan /> : <Help plan={plan} />}
        {isLoading && <Loading />}
        {isError && (
          <TryAgain
            text="Não conseguimos atualizar os dados do seu plano."
            onPress={() => void refetch()}
            isTrying={isFetching}
          />
        )}
      </Box>
    </ServicesLayout>
  );
};

const Help = ({ plan }: { plan?: VehicleAssistControl }) => {
  const { status, nextPayment, partner } = plan ?? {};
  const { disableAssistButton } = useParams<'VehicleAssistScreen'>();
  const texts = getVehicleAssistConfig(useTestABConfig()).screens.VehicleAssistScreen;
  const [isChoosing, setChoosing] = useState(false);
  const chatNumber = digitsOf(partner?.whastappNumber);
  const call = () => callAssistance(partner?.phoneNumber);

  return (
    <>
      <LatePart isSeen={Boolean(status)}>
        <Tip type={getTagTypeByStatus(status)} text={status || ' '} />
      </LatePart>
      <Typography type="subtitle1" role="heading" align="center">
        {texts.helpTitle}
      </Typography>
      <Box w="100%" style={{ gap: 8 }}>
        <TarvioButton
          fullwidth
          title={texts.buttonHelpTitle}
          disabled={disableAssistButton}
          onPress={chatNumber ? () => setChoosing(true) : call}
        />
        <TalkAboutPlan />
      </Box>
      {nextPayment ? (
        <Typography type="body2" color="neutral_dark" align="center">
          {texts.nextPaymentString}
          {nextPayment}
        </Typography>
      ) : null}
      <ErrorModal
        visible={isChoosing}
        onClose={() => setChoosing(false)}
        backBtnOnPress={() => setChoosing(false)}
        title="Como você prefere fazer o contato?"
        text="Nas duas opções você entrará em contato com a ajuda de forma rápida e eficiente"
        firstButtonText={'Mensagem no Whatasapp \n (8:00 ás 19:00)'}
        firstButtonOnPress={() =>
          openChatWithText(chatWithNumber(chatNumber), 'Olá, preciso acionar a assistencia do veículo. Me ajuda?')
        }
        secondButtonText="Ligar pelo telefone"
        secondButtonOnPress={call}
      />
    </>
  );
};

const getTagTypeByStatus = (status?: string) =>
  status === 'Em dia' ? 'SUCCESS' : status === 'Atrasado' ? 'ERROR' : 'INFO';

const TalkAboutPlan = () => {
  const { buttonTalkAboutPlan } = getVehicleAssistConfig(useTestABConfig()).screens.VehicleAssistScreen;
  const talk = () => openChatWithText(getAssistChat(), 'Olá Tarvio, me ajuda com meu plano de assistência?');
  return <TarvioButton fullwidth variant="link" title={buttonTalkAboutPlan} onPress={talk} />;
};

/** An old link can open this screen without a plan. */
const NoPlan = () => {
  const navigation = useNavigation();
  return (
    <>
      <Typography align="center">Este veículo não tem um plano de assistência.</Typography>
      <Box w="100%" style={{ gap: 8 }}>
        <TarvioButton fullwidth title="Ver planos" onPress={() => navigation.navigate('AssistServiceStackScreen')} />
        <TalkAboutPlan />
      </Box>
    </>
  );
};
