/*
 * Asks for the state that issued the driver's licence and leads on to the next step of adding it.
 * The available states come from the store, while the choice lives only in this screen until
 * `next` passes it on as a param. Whether this is an update or part of a sign-up decides if the
 * step can be skipped. Skipping records the choice, closes the sign-up in the background and opens
 * the home screen at once.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { sendEvent, sendEventAndBraze, sendEventFirebase, setUserProperties } from '@/analytics/analytics';
import { OnboardingStep } from '@/components/onboarding/OnboardingStep';
import { OTHER_STATE, StateSelectorOptions } from '@/components/onboarding/StateSelectorOptions';
import { getTestABConfig } from '@/config/testAB';
import { Box, Button, ProgressBar, Tip } from '@/design-system';
import { useTextHeight } from '@/design-system/useAppWidth';
import { useOpenHome } from '@/hooks/home/useOpenHome';
import { useParams } from '@/hooks/navigation/useParams';
import { useUser } from '@/hooks/user/useUser';
import { device } from '@/platform/device';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { performSignup } from '@/store/onboarding/performSignup';
import { fetchUser, updateUser } from '@/store/user/actions';

const TITLE = 'De qual estado é a sua CNH?';

/** The first step to add the driver's licence. A new person may skip it. */
export const StateSelector = () => {
  const navigation = useNavigation();
  const { user } = useUser().data;
  // A later step may end the sign-up. If the person comes back from there, they may still skip this step.
  const [isNew] = useState(user.firstLogin);
  // After a reload or a link, the params don't say whether the person is signing up.
  const { isUpdate = !isNew && user.firstLogin === false, prevRoute = '' } = useParams<'StateSelector'>();
  const openHome = useOpenHome();
  const dispatch = useAppDispatch();
  const states = useAppSelector(({ onboarding }) => onboarding.setupMoment.cnhState.states);
  const [state, setState] = useState('');

  useEffect(() => sendEvent('VISUALIZOU_A_TELA_DE_ESTADO_DA_CNH', { SOURCE: prevRoute }), [prevRoute]);

  // Both routes get the same params. The choice of method is offered only on Android, and only
  // while the test configuration doesn't disable it; otherwise the person goes straight to typing
  // the CPF.
  const next = () => {
    const hasQrCode = !getTestABConfig().disableCnhQrcodeSetup && device.platform === 'android';
    const params = { editFromHome: isUpdate, stateSelected: state };
    if (hasQrCode) navigation.navigate('SetupSelector', params);
    else navigation.navigate('UserInputCpf', params);
  };

  /** The person doesn't wait for the services here. */
  const skip = () => {
    tellSkipped();
    // The sign-up is closed only after the update has succeeded. A failed update is swallowed,
    // because the person has already left for the home screen by then.
    dispatch(updateUser({ withoutCnh: true })).then(
      () => performSignup(),
      () => undefined,
    );
    dispatch(fetchUser()).catch(() => undefined);
    openHome({ cameFromOnboard: true });
  };

  // For a `firstLogin` of true on arrival, `isUpdate` defaults to false and the button shows, even
  // if the value turns false later. With false on arrival it defaults to true and the button is
  // gone. A param from the route overrides both.
  const skipButton = !isUpdate && <Button text="Pular cadastro da CNH" onPress={skip} mt="8px" />;
  // Two buttons in view would hide the states.
  const isLow = useTextHeight() < 360;

  // The skip button has one of two places: at a text height of 360 or more it sits in the footer
  // below the main button, and at 359 it moves in after the options. The option for another state
  // counts as a choice, but it shows the alert and keeps the main button disabled.
  return (
    <OnboardingStep
      progress={<ProgressBar step={1} totalSteps={3} aria-label="Progresso do cadastro da CNH" />}
      title={TITLE}
      subtitle="Assim conseguimos confirmar as suas informações com o Detran"
      onBack={navigation.canGoBack() ? navigation.goBack : undefined}
      showsEnd={state === OTHER_STATE}
      footer={
        <>
          {state === OTHER_STATE && (
            <Box mb="8px" role="alert">
              <Tip type="ERROR" icon="Alerta" text="Ainda não atendemos o seu Estado" />
            </Box>
          )}
          <Button contained text="Próximo" onPress={next} disabled={!state || state === OTHER_STATE} />
          {!isLow && skipButton}
        </>
      }
    >
      <StateSelectorOptions label={TITLE} options={states} selectedValue={state} onValueChange={setState} />
      {isLow && skipButton}
    </OnboardingStep>
  );
};

/**
 * Called before the requests in `skip`, so the events are reported whether or not the update
 * succeeds.
 */
const tellSkipped = () => {
  sendEventAndBraze('PULOU_ESTADO_DA_CNH');
  setUserProperties({ CADASTROU_CNH: false });
  sendEventFirebase('app_onboarding_click', { target: 'button', identifier: 'pulouEstadoDaCnh' });
};
