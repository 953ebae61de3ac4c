import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { logEvent } from '@/analytics/analytics';
import { type Notification, notificationsApi } from '@/api/notification/notificationsApi';
import { showToast } from '@/components/toast/showToast';
import { Box, Button, colors, Icons, Row, SubpageHeader, Typography } from '@/design-system';
import { TypographyEnhanced } from '@/design-system/TypographyEnhanced';
import { useFipeValueStatus } from '@/hooks/fipe/useFipe';
import { useParams } from '@/hooks/navigation/useParams';
import { useUser } from '@/hooks/user/useUser';
import { openAddress } from '@/platform/openAddress';
import { dayOfMoment } from '@/utils/dates';

import { NoticeIcon } from './NoticeIcon';

/** One notice with its whole text. */
export const NotificationsDetails = () => {
  const navigation = useNavigation();
  const { item } = useParams<'NotificationsDetails'>();

  // A link opens this screen without a notice.
  const isMissing = !item;
  useEffect(() => {
    if (isMissing) navigation.navigate('Notifications', undefined, { pop: true });
  }, [isMissing, navigation]);
  return item ? <Notice notice={item} /> : null;
};

const Notice = ({ notice }: { notice: Notification }) => {
  const insets = useSafeAreaInsets();
  const { theme, createdAt, title, text, link } = notice;
  useMarkRead(notice);

  return (
    <Box flex={1} pt={insets.top} bg={colors.neutral_white}>
      <SubpageHeader title="Avisos" ml="0px" pb="8px" />
      <ScrollView
        contentContainerStyle={{ flexGrow: 1, gap: 16, paddingHorizontal: 24, paddingBottom: insets.bottom + 24 }}
      >
        {theme && (
          <Row>
            <NoticeIcon notice={notice} />
          </Row>
        )}
        {createdAt && (
          <Row alignItems="center" style={{ gap: 8 }}>
            <Icons icon="Calendario" fill={colors.brand_primary} />
            <Typography type="body2">{dayOfMoment(createdAt)}</Typography>
          </Row>
        )}
        <TypographyEnhanced type="button" role="heading">
          {title}
        </TypographyEnhanced>
        <TypographyEnhanced>{text}</TypographyEnhanced>
        {link && <FollowLink notice={notice} link={link} />}
      </ScrollView>
    </Box>
  );
};

/** If the link is about the FIPE table and the vehicle has no price yet, the person first chooses its version. */
const FollowLink = ({ notice: { status, buttonText }, link }: { notice: Notification; link: string }) => {
  const hasPrice = Boolean(useFipeValueStatus(useUser().data.user.lastVehicleId).data);

  const follow = () => {
    logEvent('CLICOU_NO_BOTAO_DENTRO_DE_AVISO', {
      STATUS_DO_AVISO: status,
      TIPO_DO_BOTAO_DO_AVISO: link.includes('tarvio://') ? 'Deeplink' : 'Link',
    });
    const prices = hasPrice ? PRICES : 'tarvio://FipeModelSelection';
    openAddress(link.includes(PRICES) ? prices : link).catch(() =>
      showToast('error', 'Não conseguimos abrir esta página. Tente de novo.'),
    );
  };
  return (
    <Box mt="auto" pt="24px">
      <Button contained text={buttonText || 'Ver mais'} onPress={follow} />
    </Box>
  );
};

const PRICES = 'tarvio://FipeHome';

const useMarkRead = (notice: Notification) =>
  useFocusEffect(
    useCallback(() => {
      // If this fails, the notice stays new until the person opens it again.
      if (notice.status !== 'READ') notificationsApi.setNotificationAsReaded(notice).catch(() => undefined);
    }, [notice]),
  );
