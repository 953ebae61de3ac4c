import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { sendEvent, sendEventFirebase } from '@/analytics/analytics';
import { CloseButton } from '@/components/bars/CloseButton';
import { VehicleLoading } from '@/components/loaders/VehicleLoading';
import { ModalProfile, type ModalProfileTitle } from '@/components/profile/ModalProfile';
import { TourScrollView } from '@/components/tour/TourScrollView';
import { SocialSeal } from '@/components/trust/SocialSeal';
import { Box, Typography, colors } from '@/design-system';
import { useReturnToHome } from '@/hooks/home/useReturnToHome';
import { useUser } from '@/hooks/user/useUser';
import { useAppDispatch } from '@/store/hooks';
import { fetchUser } from '@/store/user/actions';
import { getFirstName } from '@/utils/names';

import { ProfileRows } from './ProfileRows';

/** The person's account and its settings. */
export const Profile = () => {
  const dispatch = useAppDispatch();
  const { data, isLoading } = useUser();
  const [modal, setModal] = useState<ModalProfileTitle>();

  const onOpen = useEffectEvent(() => {
    sendEvent('VISUALIZOU_A_TELA_DE_PERFIL');
    if (!data.user.phone) dispatch(fetchUser({ useCase: 'PROFILE_FETCH_USER' })).catch(() => undefined);
  });
  useEffect(() => onOpen(), []);

  const openModal = (title: ModalProfileTitle, field: string) => {
    sendEvent('MEXEU_NAS_INFORMACOES_DE_PERFIL', { INFORMACAO_ALTERADA: field });
    sendEventFirebase('app_profile_change', { field });
    setModal(title);
  };

  return (
    <>
      {isLoading ? (
        <Box flex={1} bg={colors.neutral_lightest}>
          <VehicleLoading />
        </Box>
      ) : (
        <TourScrollView bounces={false} style={styles.screen}>
          <ProfileTopBar firstName={getFirstName(data.user.name)} />
          <ProfileRows openModal={openModal} />
          <Box p="20px">
            <SocialSeal />
          </Box>
        </TourScrollView>
      )}
      {/* This stays outside the loading content, so that typed text isn't lost if a new load starts. */}
      {modal && <ModalProfile modalTitle={modal} onClose={() => setModal(undefined)} />}
    </>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.neutral_lightest } });

/** Otherwise the person's name would stay in the browser's history. */
const PAGE = { dataSet: { page: 'Perfil' } };

const ProfileTopBar = ({ firstName }: { firstName: string }) => (
  <Box h={110} mt={useSafeAreaInsets().top} justifyContent="center">
    <Box position="absolute" top={16} left={16}>
      <CloseButton onPress={useReturnToHome()} />
    </Box>
    <Typography size="24px" weight={700} align="center" role="heading" {...PAGE}>
      {firstName}
    </Typography>
  </Box>
);
