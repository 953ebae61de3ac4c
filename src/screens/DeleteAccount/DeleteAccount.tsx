import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { PrimaryInput } from '@/components/forms/PrimaryInput';
import { Loader } from '@/components/loaders/Loader';
import { DialogIcon } from '@/components/modals/DialogIcon';
import { ErrorModal } from '@/components/modals/ErrorModal';
import { OnboardingStep } from '@/components/onboarding/OnboardingStep';
import { Button } from '@/design-system';
import { useUser } from '@/hooks/user/useUser';
import { restart } from '@/platform/restart';
import { onlyDigits } from '@/utils/phone';

import { useDeleteAccount } from './useDeleteAccount';

/**
 * The last step before the account is deleted. The person has to type its phone number, so that it doesn't happen by
 * mistake.
 */
export const DeleteAccount = () => {
  const navigation = useNavigation();
  const { phone } = useUser().data.user;
  const { state, deleteAccount, tryAgain } = useDeleteAccount();
  const [typed, setTyped] = useState('');
  const [wrongNumber, setWrongNumber] = useState('');

  const submit = () => {
    if (onlyDigits(typed) === phone) return void deleteAccount();
    setWrongNumber(typed);
    setTyped('');
  };
  const start = () => void restart();

  return (
    <OnboardingStep
      title="Por favor, confirme o número de celular vinculado a esta conta para concluir a operação."
      onBack={navigation.goBack}
      footer={
        <Button
          contained
          h={64}
          text="Apagar"
          onPress={submit}
          disabled={onlyDigits(typed).length < SHORTEST_PHONE || state !== 'typing'}
        />
      }
    >
      <PrimaryInput
        label="Celular"
        placeholder="(XX) XXXXX-XXXX"
        keyboardType="number-pad"
        useMask
        type="cel-phone"
        withDDD
        value={typed}
        onChangeText={setTyped}
      />
      <Loader visible={state === 'deleting'} />
      <ErrorModal
        visible={wrongNumber !== ''}
        icon={<DialogIcon icon="Warning" color="status_error" />}
        title="Telefone incorreto!"
        text={`Parece que ${wrongNumber} não corresponde ao telefone de sua conta!`}
        firstButtonText="Tentar novamente"
        firstButtonOnPress={() => setWrongNumber('')}
        secondButtonText="Cancelar"
        secondButtonOnPress={navigation.goBack}
        onClose={() => setWrongNumber('')}
      />
      <ErrorModal
        visible={state === 'failed'}
        icon={<DialogIcon icon="Warning" color="status_error" />}
        title="Ocorreu um problema!"
        text="Tente novamente mais tarde ou verifique sua conexão!"
        firstButtonText="Ok"
        firstButtonOnPress={tryAgain}
        onClose={tryAgain}
      />
      <ErrorModal
        visible={state === 'unknown'}
        icon={<DialogIcon icon="Warning" color="status_error" />}
        title="Ainda não sabemos se sua conta foi apagada"
        text="Não recebemos a confirmação. Confira sua conexão: assim que soubermos, avisamos você aqui no app."
        firstButtonText="Ok"
        firstButtonOnPress={tryAgain}
        onClose={tryAgain}
      />
      <ErrorModal
        visible={state === 'deleted'}
        icon={<DialogIcon icon="Acerto" color="status_success" />}
        title={'Conta apagada com \n sucesso!'}
        firstButtonText="Ok"
        firstButtonOnPress={start}
        onClose={start}
      />
    </OnboardingStep>
  );
};

const SHORTEST_PHONE = 10;
