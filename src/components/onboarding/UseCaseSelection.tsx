import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { sendEvent, sendEventAndBraze, sendEventFirebase } from '@/analytics/analytics';
import { BackButton } from '@/components/bars/BackButton';
import { Box, Typography } from '@/design-system';
import { getNameStep, getSignUpStage } from '@/hooks/signUp/getSignUpStage';
import { useAppDispatch } from '@/store/hooks';
import { selectUseCase, type UseCaseChoice } from '@/store/onboarding/onboarding';
import { store } from '@/store/store';
import { updateUser } from '@/store/user/actions';

import { UseCaseCard } from './UseCaseCard';
import { getUseCases, type UseCase } from './useCases';

/** Asks what the person wants to see first. The answer decides the next screen, and later the first part of Home. */
export const UseCaseSelection = ({ isInOnboardingStack }: { isInOnboardingStack?: boolean }) => {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const insets = useSafeAreaInsets();
  const room = useWindowDimensions().height - insets.top - insets.bottom - BAR;
  const place = isInOnboardingStack ? (room - TITLE) / MOST_CARDS : room / (MOST_CARDS + 1);
  const goOn = useNextStep(isInOnboardingStack);
  const [useCases] = useState(() => getUseCases(isInOnboardingStack));

  const choose = (chosen: UseCase) => {
    dispatch(selectUseCase(chosen.useCase));
    tellAnalytics(chosen);
    if (isInOnboardingStack && chosen.useCase === 'CNH') tellWithoutCar();
    goOn(chosen.useCase);
  };

  return (
    <ScrollView
      style={styles.screen}
      contentContainerStyle={[styles.content, { paddingTop: insets.top + 20, paddingBottom: insets.bottom + 16 }]}
    >
      <Box h={48} justifyContent="center" alignItems="flex-start">
        {(isInOnboardingStack || navigation.canGoBack()) && <BackButton onPress={navigation.goBack} />}
      </Box>
      <Box minHeight={isInOnboardingStack ? TITLE : place} justifyContent="center" py="16px">
        <Typography type="h2" weight={700} role="heading">
          O que você está buscando?
        </Typography>
        <Typography type="body2" color="neutral_dark" mt="8px">
          Que informação você quer ver primeiro?
        </Typography>
      </Box>
      {Array.from({ length: MOST_CARDS }, (_, index) => (
        <Box key={index} minHeight={place} py="8px">
          {useCases[index] && <UseCaseCard {...useCases[index]} onPress={() => choose(useCases[index]!)} />}
        </Box>
      ))}
    </ScrollView>
  );
};

/**
 * If there are fewer cards, their places stay empty, so that the others keep their size. On a small screen, cards with long
 * texts are higher.
 */
const MOST_CARDS = 3;

/** The heights of the bar, including the edges of the screen, and of the onboarding stack's title. */
const BAR = 84;
const TITLE = 144;

/**
 * A new person signs in next. A person who has signed in and given their name adds the vehicle or the licence. In the
 * onboarding stack, the sign-in step recognises a signed-in person and lets them change the plate.
 */
const useNextStep = (isInOnboardingStack?: boolean) => {
  const navigation = useNavigation();

  return (useCase: UseCaseChoice) => {
    const stage = getSignUpStage();
    const goal = useCase === 'Veículo' ? undefined : { useCase };
    if (stage === 'signedIn' && !isInOnboardingStack) navigation.navigate(getNameStep());
    else if (stage === 'named' && useCase === 'CNH')
      navigation.navigate('StateSelector', { finishSetup: true, prevRoute: 'Onboarding' });
    else if (stage === 'named') navigation.navigate('LicensePlate', { finishSetup: true, isOnboarding: true, ...goal });
    else if (useCase === 'CNH') navigation.navigate('LoginPhone');
    else navigation.navigate('LoginPhoneAndPlate', goal);
  };
};

/** A person who has signed in but has no plate is here only for the licence. */
const tellWithoutCar = () => {
  const { phone, lastVehicleId } = store.getState().user.user;
  if (!phone || lastVehicleId) return;
  store.dispatch(updateUser({ withoutCar: true }, { useCase: 'APP_STATE_CHANGE' })).catch(() => undefined);
};

const ADDED = { Veículo: 'CLICOU_NO_BOTAO_ADICIONAR_VEICULO', CNH: 'CLICOU_NO_BOTAO_ADICIONAR_CNH' } as const;

const tellAnalytics = ({ useCase, title, identifier }: UseCase) => {
  sendEvent('CLICOU_EM_UM_CARD_DE_OBJETIVO_NO_ONBOARDING', { CARD: useCase, cardTitle: title });
  if (useCase === 'Veículo' || useCase === 'CNH') {
    sendEventAndBraze(ADDED[useCase], { SOURCE: 'Onboarding' });
  }
  sendEventFirebase('app_onboarding_click', { target: 'button', identifier });
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  content: { flexGrow: 1, paddingHorizontal: 16 },
});
