import { useState } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { NotKnownYet } from '@/api/sendOrFind';
import { showToast } from '@/components/toast/showToast';
import { useReturnToHome } from '@/hooks/home/useReturnToHome';
import { deleteDriversLicense } from '@/store/driverLicense/actions';
import { useAppDispatch } from '@/store/hooks';

/** Removes the licence from the app when the person asks for it. If that fails, a message says so, and the screen stays. */
export const useRemoveLicense = (SOURCE: 'Tela de CNH' | 'Tela de perfil') => {
  const dispatch = useAppDispatch();
  const returnToHome = useReturnToHome();
  const [isRemoving, setRemoving] = useState(false);

  const removeLicense = async () => {
    setRemoving(true);
    try {
      await dispatch(deleteDriversLicense());
      sendEvent('CLICOU_EM_DELETAR_CNH', { SOURCE });
      returnToHome();
    } catch (error) {
      const text =
        error instanceof NotKnownYet
          ? 'Ainda não sabemos se sua CNH foi excluída. Confira sua conexão e tente de novo.'
          : 'Não conseguimos excluir sua CNH. Tente de novo em instantes.';
      showToast('error', text);
    }
    setRemoving(false);
  };

  return { removeLicense, isRemoving };
};
