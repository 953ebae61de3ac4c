import { useState } from 'react';

import { sendEvent, sendEventFirebase, setPushSubscriptionBraze } from '@/analytics/analytics';
import type { UserRecord } from '@/api/user/userRecord';
import { InfoCard } from '@/components/cards/InfoCard';
import { showToast } from '@/components/toast/showToast';
import { colors } from '@/design-system';
import { useUser } from '@/hooks/user/useUser';
import { useAppDispatch } from '@/store/hooks';
import { saveOrFindUser } from '@/store/user/saveOrFindUser';

/** A switch for notifications about news. It changes at once, and goes back if the change can't be saved. */
export const NewsSwitch = () => {
  const dispatch = useAppDispatch();
  const { unsubscribed = false } = useUser().data.user;
  const [wish, setWish] = useState<boolean>();

  const change = async (isSubscribed: boolean) => {
    if (wish !== undefined) return;
    setWish(isSubscribed);
    const isSaved = (user: UserRecord) => Boolean(user.unsubscribed) !== isSubscribed;
    try {
      await dispatch(saveOrFindUser({ unsubscribed: !isSubscribed }, { useCase: 'PROFILE_UPDATE_USER' }, isSaved));
      setPushSubscriptionBraze(isSubscribed);
      sendEvent('MUDOU_AS_CONFIGURACOES_DE_NOTIFICACAO', { UNSUBSCRIBED: !isSubscribed });
      sendEventFirebase('app_config_change', { target: 'notification', data: { config: !isSubscribed } });
    } catch {
      showToast('error', 'Não conseguimos mudar suas notificações. Tente de novo em instantes.');
    }
    setWish(undefined);
  };

  return (
    <InfoCard
      first="Configurações"
      title="Notificações sobre novidades"
      switchButton
      switchValue={wish ?? !unsubscribed}
      onValueChange={change}
      thumbColor={colors.neutral_white}
      trackColor={{ true: colors.brand_primary, false: colors.neutral_medium }}
    />
  );
};
