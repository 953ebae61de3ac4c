import { useController } from 'react-hook-form';

import { sendEvent } from '@/analytics/analytics';
import { KnowledgePill } from '@/components/knowledge/KnowledgePill';
import { phoneField, plateField } from '@/components/signIn/phoneAndPlateFields';
import { RequestSmsWithForm } from '@/components/signIn/RequestSmsWithForm';
import { AcceptableTerms } from '@/components/terms/AcceptableTerms';
import { MMKVAccessInterface } from '@/platform/autofill/autofill';
import { SIGN_UP_KEYS } from '@/platform/autofill/keys';
import { validateEmail } from '@/utils/validation';

import { AskedStates } from './AskedStates';
import type { OnboardingScreenDefinition } from './screenDefinition';
import { useLoginPhoneAndPlate } from './useLoginPhoneAndPlate';
import { useNameAndEmail } from './useNameAndEmail';
import { useRequestVehicleUf } from './useRequestVehicleUf';

/** The steps of the sign-up that starts with a vehicle. */
export const useVehicleOnboarding = (): OnboardingScreenDefinition[] => {
  const loginPhoneAndPlate = useLoginPhoneAndPlate();
  const requestVehicleUf = useRequestVehicleUf();
  const nameAndEmail = useNameAndEmail();

  return [
    {
      name: 'LoginPhoneAndPlate',
      title: 'Informe a placa e o número de celular',
      description: 'Os campos com * são obrigatórios',
      fields: [plateField, phoneField],
      renderAfter: () => <KnowledgePill screen="PLATE_ONBOARDING" component="BOTTOM" disabled mt="16px" />,
      component: RequestSmsWithForm,
      onNextStep: loginPhoneAndPlate,
    },
    {
      name: 'RequestVehicleUf',
      title: 'De qual estado é o seu veículo?',
      description: 'Assim conseguimos confirmar as suas informações',
      fields: [{ _type: 'custom', name: 'vehicle.uf', label: 'Estado do veículo', Component: AskedStates }],
      onMountScreen: () => sendEvent('VISUALIZOU_TELA_UF', { SOURCE: 'onboarding' }),
      canGoOn: ({ vehicle }) => Boolean(vehicle.uf),
      onNextStep: requestVehicleUf,
    },
    {
      name: 'NameAndEmail',
      title: 'Informe seu nome e e-mail',
      fields: [
        {
          _type: 'input',
          name: 'user.name',
          label: 'Nome',
          autoComplete: 'name',
          MMKVKey: SIGN_UP_KEYS.name,
          shouldNotValidateWhileTyping: true,
        },
        {
          _type: 'input',
          name: 'user.email',
          label: 'E-mail',
          placeholder: 'Seu e-mail',
          type: 'email',
          // An empty address is wrong too.
          rules: { validate: validateEmail },
          validateMessage: 'E-mail inválido',
          autoComplete: 'email',
          MMKVKey: SIGN_UP_KEYS.email,
          autoCapitalize: 'none',
        },
        { _type: 'custom', name: 'user.hasAcceptedTerms', Component: ControlledAcceptableTerms },
      ],
      renderAfter: () => <KnowledgePill screen="EMAIL_ONBOARDING" component="BOTTOM" disabled mt="16px" />,
      onMountScreen: () => sendEvent('VISUALIZOU_A_TELA_DE_EMAIL'),
      canGoOn: ({ user }) => user.hasAcceptedTerms,
      onNextStep: nameAndEmail,
    },
  ];
};

/** The terms for the form value `name`. The form is valid only after the person has accepted them. */
const ControlledAcceptableTerms = ({ name }: { name: string }) => {
  const { field } = useController({ name, rules: { required: true } });
  const toggle = () => {
    field.onChange(!field.value);
    MMKVAccessInterface.set(SIGN_UP_KEYS.hasAcceptedTerms, !field.value);
  };
  return <AcceptableTerms isAccepted={Boolean(field.value)} onToggleAccept={toggle} />;
};
