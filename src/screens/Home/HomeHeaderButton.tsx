import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { sendEventAndBraze } from '@/analytics/analytics';
import { colors, ShapeIcon, Typography } from '@/design-system';
import { Badge } from '@/design-system/Badge';
import { useAppVersion } from '@/hooks/config/useAppVersion';
import { useUser } from '@/hooks/user/useUser';

import { useCtaToCheckoutEnabled } from './CtaToCheckout';

type HomeHeaderButtonProps = {
  option?: 'profile' | 'notifications';
  /** The number of new notices, for the notices' button. */
  notificationsCount?: number;
  ipvaExperience?: boolean;
};

const LOOKS = {
  profile: { icon: 'Pessoa', iconSize: 25, label: 'Perfil' },
  notifications: { icon: 'Notificacoes', iconSize: 21, label: 'Avisos' },
} as const;

const MOST_SHOWN = 9;

export const HomeHeaderButton = ({
  option = 'profile',
  notificationsCount = 0,
  ipvaExperience = false,
}: HomeHeaderButtonProps) => {
  const navigation = useNavigation();
  const { completedNotificationsTour } = useUser().data.user;
  const isUpdateOffered = useAppVersion().data?.newVersionAvailable;
  const isCtaShown = useCtaToCheckoutEnabled();

  const isProfile = option === 'profile';
  const hasNewNotifications = !isProfile && notificationsCount > 0;
  const news = isProfile ? Number(Boolean(isUpdateOffered)) : notificationsCount;
  const { label, ...icon } = LOOKS[option];

  const openNotifications = () => {
    const properties = { TEM_NOVOS_AVISOS: hasNewNotifications ? 'Sim' : 'Não' };
    sendEventAndBraze('CLICOU_NO_BOTAO_CENTRAL_AVISOS', properties);
    const route = completedNotificationsTour ? 'Notifications' : 'NotificationsPresentation';
    navigation.navigate(route, { previousScreen: 'HOME', hasNewNotifications });
  };

  return (
    <View>
      <ShapeIcon
        {...icon}
        {...getIconsColor(hasNewNotifications, ipvaExperience, isCtaShown)}
        reach={4}
        label={ipvaExperience ? undefined : label}
        labelColor={colors.neutral_white}
        aria-label={news > 0 ? `${label}, ${isProfile ? 'nova versão disponível' : countNew(news)}` : label}
        onPress={isProfile ? () => navigation.navigate('Profile') : openNotifications}
      />
      {news > 0 && (
        <View style={styles.over} aria-hidden>
          <Badge right={-4} ipvaExperience={ipvaExperience}>
            <Typography type="caption" color="neutral_white">
              {Math.min(news, MOST_SHOWN)}
            </Typography>
          </Badge>
        </View>
      )}
    </View>
  );
};

const countNew = (count: number) => (count === 1 ? '1 novo' : `${count} novos`);

const getIconsColor = (hasNewNotifications: boolean, isIpva: boolean, isCtaShown: boolean) => {
  if (hasNewNotifications) return { background: colors.brand_secondary, iconColor: colors.neutral_darkest };
  if (isIpva) return { background: colors.neutral_white, iconColor: colors.neutral_darkest };
  if (isCtaShown) return { background: colors.brand_secondary, iconColor: colors.brand_primary_darkest };
  return { background: colors.brand_primary_darkest, iconColor: colors.neutral_white };
};

// The badge is over the button, so it must not catch the button's presses.
const styles = StyleSheet.create({ over: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
