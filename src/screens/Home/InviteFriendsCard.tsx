import { lazy, Suspense, useState } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { ArrowBadge } from '@/components/cards/ArrowBadge';
import { RemotePicture } from '@/components/media/RemotePicture';
import { referralTitles } from '@/config/referral';
import { getRemoteConfigByKey } from '@/config/remoteValues';
import { Box, colors, Drawer, Typography } from '@/design-system';
import { TextRow } from '@/design-system/TextRow';
import { TouchArea } from '@/design-system/TouchArea';
import { useHasLittleRoom } from '@/design-system/useAppWidth';

const InviteFriendsDrawer = lazy(async () => ({
  default: (await import('@/components/referral/InviteFriendsDrawer')).InviteFriendsDrawer,
}));

const TEXTS = {
  title: referralTitles.title,
  subtitle: 'Compartilhe o Vuziz Udo do Tarvio e ajude a simplificar vida de outros motoristas',
};

/** Asks the person to recommend the app. */
export const InviteFriendsCard = () => {
  const [texts] = useState(() => ({
    ...TEXTS,
    ...getRemoteConfigByKey<Partial<typeof TEXTS>>('home_card_invite_friends', 'json', TEXTS),
  }));
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  const half = useHasLittleRoom() ? undefined : { flex: 1 };

  const inviteFriends = () => {
    setOpen(true);
    sendEvent('CLICOU_NO_BOTAO_DE_INDICAR_AMIGOS_NO_FINAL_DA_HOME');
  };
  return (
    <>
      <TouchArea onPress={inviteFriends} style={{ marginBottom: 24 }}>
        <TextRow bg={colors.neutral_white} borderRadius="24px">
          <Box {...half}>
            <RemotePicture path="img/referral-img.png" width={106} height={106} style={{ borderTopLeftRadius: 24 }} />
            <Typography type="subtitle2" my="16px" ml="16px">
              {texts.title}
            </Typography>
          </Box>
          <Box {...half} p="16px" justifyContent="space-between">
            <Box alignItems="flex-end">
              <ArrowBadge />
            </Box>
            <Typography type="caption" mt="16px">
              {texts.subtitle}
            </Typography>
          </Box>
        </TextRow>
      </TouchArea>
      <Drawer isVisible={isOpen} handleCloseDrawer={close} aria-label={texts.title}>
        <Suspense>
          <InviteFriendsDrawer closeDrawer={close} />
        </Suspense>
      </Drawer>
    </>
  );
};
