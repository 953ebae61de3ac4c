import { useState } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { showToast } from '@/components/toast/showToast';
import { useReturnToHome } from '@/hooks/home/useReturnToHome';
import { deleteDriversLicense } from '@/store/driverLicense/actions';
import { useAppDispatch } from '@/store/hooks';

export const useRemoveLicense = () => {
  const dispatch = useAppDispatch();
  const returnToHome = useReturnToHome();
  const [isRemoving, setRemoving] = useState(false);

  const removeLicense = async () => {
    setRemoving(true);
    sendEvent('CLICOU_EM_DELETAR_CNH', { SOURCE: 'Tela de perfil' });
    try {
      await dispatch(deleteDriversLicense());
      returnToHome();
    } catch {
      showToast('error', 'Não conseguimos excluir sua CNH. Tente de novo em instantes.');
    }
    setRemoving(false);
  };

  return { removeLicense, isRemoving };
};
