import { useEffect } from 'react';

import { userClient } from '@/api/user/userClient';
import { openByItself } from '@/components/drawers/openByItself';
import { DialogIcon } from '@/components/modals/DialogIcon';
import { ErrorModal } from '@/components/modals/ErrorModal';
import { reportError } from '@/platform/crashReporter';
import { personState, usePersonState } from '@/platform/personState';

import { openDeletion } from './accountDeletion';
import { onReturn } from './onReturn';

const isLost = personState(() => false);

let timer: ReturnType<typeof setTimeout> | undefined;

/**
 * Finds out whether a deletion of the account never arrived. That is so if the services still know the person when the
 * request can no longer get through. If they don't know the person, they refuse the sign-in, and the code for that says
 * that the account was deleted.
 */
export const lookForDeletion = async () => {
  clearTimeout(timer);
  if (!openDeletion.isThere()) return;
  const left = openDeletion.end() - Date.now();
  if (left > 0) {
    timer = setTimeout(lookForDeletion, left);
    return;
  }
  try {
    await userClient.verifyUser();
  } catch (error) {
    return reportError('Erro ao confirmar se a conta foi apagada', error);
  }
  // The person may have tried again meanwhile.
  if (!openDeletion.isThere() || openDeletion.end() > Date.now()) return;
  openDeletion.drop();
  openByItself('LostDeletion', { open: () => isLost.set(true) });
};

/** Tells the person that their account wasn't deleted, if they are still waiting for the result. */
export const LostDeletion = () => {
  useEffect(() => {
    void lookForDeletion();
    return onReturn(() => void lookForDeletion());
  }, []);

  const close = () => isLost.set(false);
  return (
    <ErrorModal
      visible={usePersonState(isLost)}
      icon={<DialogIcon icon="Warning" color="status_error" />}
      title="Sua conta não foi apagada"
      text="O pedido não chegou até nós, e tudo continua como estava. Se ainda quiser apagar sua conta, tente de novo no seu perfil."
      firstButtonText="Ok"
      firstButtonOnPress={close}
      onClose={close}
    />
  );
};
