import { StackActions, useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { logEvent, sendUxcamEvent } from '@/analytics/analytics';
import { RemotePicture } from '@/components/media/RemotePicture';
import { Box, Button, colors, SubpageHeader, Typography } from '@/design-system';
import { useParams } from '@/hooks/navigation/useParams';
import { useAppDispatch } from '@/store/hooks';
import { store } from '@/store/store';
import { updateUser } from '@/store/user/actions';
import { addToUser } from '@/store/user/addToUser';

/** Explains the notices before the person sees their first ones. */
export const NotificationsPresentation = () => {
  const insets = useSafeAreaInsets();
  const navigation = useNavigation();
  const params = useParams<'NotificationsPresentation'>();
  useBegin();

  return (
    <Box flex={1} pt={insets.top} bg={colors.brand_primary}>
      <SubpageHeader title="Avisos" leftIcon="Fechar" ml="0px" pb="8px" bg={colors.brand_primary} />
      <ScrollView tabIndex={0} contentContainerStyle={{ gap: 24, paddingHorizontal: 24, paddingBottom: 24 }}>
        <Typography type="h2" role="heading">
          Fique por dentro das novidades no Vuziz Udo do Tarvio!
        </Typography>
        <RemotePicture path="img/notifications-hello-1.5x.png" width="100%" height={240} />
        <Typography weight={700} align="center">
          Por aqui você sempre se mantém atualizado do veículo!
        </Typography>
      </ScrollView>
      <Box px="24px" pt="8px" pb={insets.bottom + 24}>
        <Button
          contained
          type="tertiary"
          text="Conferir agora"
          onPress={() => navigation.dispatch(StackActions.replace('Notifications', params))}
        />
      </Box>
    </Box>
  );
};

/**
 * The first time, this turns on the monitoring for the notices. If the person returns by a link, their later choices stay.
 */
const useBegin = () => {
  const dispatch = useAppDispatch();
  useFocusEffect(
    useCallback(() => {
      logEvent('VISUALIZOU_TELA_PROPOSTA_DE_VALOR_MONITORAMENTO');
      sendUxcamEvent('VISUALIZOU_TELA_PROPOSTA_DE_VALOR_MONITORAMENTO');
      if (store.getState().user.user.completedNotificationsTour) return;
      const tracing = { useCase: 'COMPLETE_TOUR_NOTIFICATIONS' } as const;
      void dispatch(addToUser({ monitoring: { debits: true, fipe: true } }, tracing));
      // If this isn't saved, the presentation shows once more.
      dispatch(updateUser({ completedNotificationsTour: true }, tracing)).catch(() => undefined);
    }, [dispatch]),
  );
};
