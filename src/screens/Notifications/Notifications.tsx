import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { logEvent } from '@/analytics/analytics';
import { type Notification, notificationsApi } from '@/api/notification/notificationsApi';
import { AnimatedLoader } from '@/components/loaders/AnimatedLoader';
import { Box, colors, Separator, SubpageHeader, Typography } from '@/design-system';
import { useGoBack } from '@/design-system/useGoBack';
import { useParams } from '@/hooks/navigation/useParams';
import { useNotifications } from '@/hooks/notification/useNotifications';

import { NotificationItem } from './NotificationItem';
import { EmptyList, ErrorScreen } from './pages';
import { CopilotBox, VehicleBox } from './vehicleBoxes';

const MOST_SHOWN = 30;

const LOADING = [
  'Conferindo seus avisos',
  'Procurando novidades',
  'Checando os débitos',
  'Olhando as novidades especiais',
  'Quase pronto...',
];

/** "Avisos": the person's recent notices. */
export const Notifications = () => {
  const insets = useSafeAreaInsets();
  const { data, isLoading, isFetching, isSuccess, isError, refetch } = useNotifications();
  useMarkSeen();
  useTellView(data?.notifications);

  return (
    <Box flex={1} pt={insets.top} bg={colors.neutral_white}>
      <SubpageHeader title="Avisos" leftIcon="Fechar" ml="0px" pb="8px" />
      <ScrollView contentContainerStyle={{ flexGrow: 1, paddingBottom: insets.bottom + 16 }}>
        {isError && <ErrorScreen handlePressButton={refetch} />}
        {isSuccess && (data.notifications.length > 0 ? <List notices={data.notifications} /> : <EmptyList />)}
      </ScrollView>
      <AnimatedLoader
        // If there is an earlier list, the query's `isLoading` is false during another try.
        isVisible={isLoading || (isError && isFetching)}
        success={isSuccess}
        error={isError}
        stepsString={LOADING}
        onGoBack={useGoBack()}
      />
    </Box>
  );
};

const List = ({ notices }: { notices: Notification[] }) => {
  const [opened, setOpened] = useState<Notification['id']>();
  return (
    <>
      <Box px="16px" pb="24px" style={{ gap: 16 }}>
        <VehicleBox />
        <CopilotBox />
        <Separator />
        <Box>
          <Typography type="subtitle2" role="heading">
            Últimas mensagens
          </Typography>
          <Typography type="body2">Vamos te avisar sobre as atualizações!</Typography>
        </Box>
      </Box>
      {notices.slice(0, MOST_SHOWN).map((notice) => (
        <NotificationItem
          key={notice.id}
          notice={notice}
          isOpen={notice.id === opened}
          setIsOpen={(isOpen) => setOpened(isOpen ? notice.id : undefined)}
        />
      ))}
    </>
  );
};

/** When the person opens the list, its new notices count as seen. */
const useMarkSeen = () => {
  const { hasNewNotifications } = useParams<'Notifications'>();
  const mark = useEffectEvent(() => {
    // If this fails, they count as new until the next visit.
    if (hasNewNotifications) notificationsApi.setNotificationsAsSeen().catch(() => undefined);
  });
  useEffect(() => mark(), []);
};

const useTellView = (notices?: Notification[]) => {
  const { previousScreen } = useParams<'Notifications'>();
  useFocusEffect(
    useCallback(() => {
      const count = Math.min(notices?.length ?? 0, MOST_SHOWN);
      if (previousScreen === 'HOME') logEvent('VISUALIZOU_TELA_DE_AVISOS', { QUANTIDADE_DE_AVISOS: count });
    }, [notices, previousScreen]),
  );
};
