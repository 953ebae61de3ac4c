import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { logEvent } from '@/analytics/analytics';
import { type Notification, notificationsApi } from '@/api/notification/notificationsApi';
import { Moving } from '@/components/motion/Moving';
import { showToast } from '@/components/toast/showToast';
import { Box, colors, Icons, Row, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import { useHasLittleRoom } from '@/design-system/useAppWidth';
import { useSwipe } from '@/design-system/useSwipe';

import { NoticeIcon } from './NoticeIcon';

type NotificationItemProps = {
  notice: Notification;
  /** True while the delete button is visible. */
  isOpen: boolean;
  setIsOpen: (isOpen: boolean) => void;
};

/** One notice in the list. A swipe to the left, or its button, shows the delete button. */
export const NotificationItem = ({ notice, isOpen, setIsOpen }: NotificationItemProps) => {
  const navigation = useNavigation();
  const swipedAt = useRef(0);
  const swipeTo = (uncovered: boolean) => () => {
    swipedAt.current = Date.now();
    setIsOpen(uncovered);
  };
  const swipe = useSwipe(swipeTo(true), swipeTo(false));
  const { title = '', subtitle = '', theme = 'DEFAULT', status } = notice;
  const isRead = status === 'READ';
  const flag = isRead ? 'Lido' : 'Novo';
  // With only one line, large texts would be cut after their first letters.
  const isTight = useHasLittleRoom();
  const lines = isTight ? 3 : 1;

  const open = () => {
    // With a mouse, a swipe ends with a click.
    if (Date.now() - swipedAt.current < 100) return;
    logEvent('CLICOU_NO_CARD_DE_AVISO', { STATUS_DO_AVISO: status, TIPO_DE_AVISO: theme, TITULO_DO_AVISO: title });
    navigation.navigate('NotificationsDetails', { item: notice });
  };

  return (
    <View style={styles.item} {...swipe}>
      {isOpen && <Delete notice={notice} />}
      <Moving x={isOpen ? -DELETE_WIDTH : 0} duration={200}>
        <Row
          alignItems="center"
          minHeight={94}
          px="16px"
          py="16px"
          bg={isRead ? colors.neutral_white : colors.neutral_lightest}
          style={styles.row}
        >
          {/* This is under the rest, so that the button in the row can be pressed separately. */}
          <Pressable
            role="button"
            aria-label={[flag, title, subtitle].filter(Boolean).join(', ')}
            onPress={open}
            style={StyleSheet.absoluteFill}
          />
          {!isTight && (
            <Box pointerEvents="none">
              <NoticeIcon notice={notice} />
            </Box>
          )}
          <Box flex={1} pointerEvents="box-none" style={{ gap: 4 }}>
            <Row alignItems="center" pointerEvents="none" style={styles.row}>
              <Typography size="14px" weight={700} color="neutral_dark" numberOfLines={lines} flex={1}>
                {title}
              </Typography>
              <Box px="8px" borderRadius={4} bg={isRead ? colors.neutral_lightest : colors.status_info_light}>
                <Typography type="caption">{flag}</Typography>
              </Box>
            </Row>
            <Row alignItems="center" pointerEvents="box-none" style={styles.row}>
              <Typography size="14px" numberOfLines={lines} flex={1} pointerEvents="none">
                {subtitle}
              </Typography>
              <TouchArea
                aria-label={`Excluir ${title}`}
                aria-expanded={isOpen}
                reach={12}
                onPress={() => setIsOpen(!isOpen)}
              >
                <Icons icon="Lixo" width={20} height={20} fill={colors.neutral_dark} />
              </TouchArea>
            </Row>
          </Box>
          <Box pointerEvents="none">
            <Icons icon="DirecaoDir" />
          </Box>
        </Row>
      </Moving>
    </View>
  );
};

const Delete = ({ notice }: { notice: Notification }) => {
  const { status, title = '' } = notice;
  const [isDeleting, setIsDeleting] = useState(false);

  const remove = async () => {
    setIsDeleting(true);
    logEvent('DELETOU_AVISO_DA_CENTRAL_DE_AVISOS', { STATUS_DO_AVISO: status, TITULO_DO_AVISO: title });
    try {
      await notificationsApi.deleteNotification(notice);
      showToast('success', 'Aviso excluído com sucesso!');
    } catch {
      showToast('error', 'Não conseguimos excluir o aviso. Tente de novo.');
    }
    setIsDeleting(false);
  };

  return (
    <TouchArea
      aria-label={`Confirmar a exclusão de ${title}`}
      disabled={isDeleting}
      onPress={remove}
      style={styles.delete}
    >
      <Icons icon="Lixo" fill={colors.neutral_white} />
    </TouchArea>
  );
};

const DELETE_WIDTH = 94;

const styles = StyleSheet.create({
  item: { overflow: 'hidden', userSelect: 'none', borderBottomWidth: 1, borderColor: colors.neutral_light },
  row: { gap: 12 },
  delete: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    width: DELETE_WIDTH,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.status_error,
  },
});
