import { useEffect, useEffectEvent, useState } from 'react';

import { logEvent, sendEvent } from '@/analytics/analytics';
import { InlineError } from '@/components/feedback/InlineError';
import { RemotePicture } from '@/components/media/RemotePicture';
import { showToast } from '@/components/toast/showToast';
import { Box, Button, Typography } from '@/design-system';
import { useUser } from '@/hooks/user/useUser';
import { shareText } from '@/platform/shareText';

import { messageOf, referralTexts } from './texts';

export type InviteFriendsDrawerProps = {
  closeDrawer: () => void;
  /** The screen that the person was leaving. On Home there is none. */
  customScreen?: 'FIPE' | 'CRLV' | 'Detalhes do pedido';
  /** The main service of the order that the person was looking at. */
  orderType?: string;
};

/** The content of a drawer that asks the person to recommend the app. */
export const InviteFriendsDrawer = ({ closeDrawer, customScreen, orderType }: InviteFriendsDrawerProps) => {
  const { name } = useUser().data.user;
  const [texts] = useState(() => referralTexts(name, customScreen, orderType));
  const [hasFailed, setFailed] = useState(false);
  const local = customScreen ?? 'Home';

  const tellOpening = useEffectEvent(() => logEvent('REFERRAL_VISUALIZOU_DRAWER_DE_INDICACAO_WOW_MOMENT', { local }));
  useEffect(() => tellOpening(), []);

  const share = async () => {
    sendEvent('CLICOU_NO_BOTAO_DE_INDICAR_NO_DRAWER_DE_INDICACAO', { local });
    setFailed(false);
    try {
      const outcome = await shareText({ title: texts.title, message: messageOf(texts, name), url: texts.url });
      if (outcome === 'dismissed') {
        sendEvent('DESISTIU_DE_INDICAR_UM_AMIGO_NO_DRAWER_DE_INDICACAO', { local });
        return;
      }
      if (outcome === 'copied') showToast('success', 'Convite copiado. Cole-o onde quiser.');
      sendEvent('INDICOU_UM_AMIGO_COM_SUCESSO_NO_DRAWER_DE_INDICACAO', { local });
      closeDrawer();
    } catch {
      setFailed(true);
    }
  };

  return (
    <Box>
      <Box alignItems="center">
        <RemotePicture path="img/referral-img-header.png" width={160} height={120} />
      </Box>
      <Typography type="subtitle2" role="heading" align="center" my="16px">
        {texts.title}
      </Typography>
      <Typography align="center" mb="24px">
        {texts.descr}
      </Typography>
      {hasFailed && <InlineError text="Não conseguimos compartilhar. Tente de novo." />}
      <Button contained text="Compartilhar" onPress={share} mb="8px" />
      <Button outlined text="Agora não" onPress={closeDrawer} />
    </Box>
  );
};
