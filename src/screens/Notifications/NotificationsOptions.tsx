import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { ScrollView, Switch } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { logEvent, sendUxcamEvent, setUserProperties, setUserPropertiesBraze } from '@/analytics/analytics';
import type { UserRecord } from '@/api/user/userRecord';
import { showToast } from '@/components/toast/showToast';
import { Box, colors, type IconName, Icons, Row, SubpageHeader, Typography } from '@/design-system';
import { useHasLittleRoom } from '@/design-system/useAppWidth';
import { useUser } from '@/hooks/user/useUser';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { useAppDispatch } from '@/store/hooks';
import { store } from '@/store/store';
import { saveOrFindUser } from '@/store/user/saveOrFindUser';

type Monitored = keyof NonNullable<UserRecord['monitoring']>;

const OPTIONS = [
  {
    type: 'debits',
    title: 'IPVA, Licenciamento e Multas',
    subtitle: 'Quando for a hora de pagar, vamos te avisar.',
    icon: 'MultaNotificacco',
  },
  {
    type: 'fipe',
    title: 'Tabela Fipe',
    subtitle: 'Fique por dentro dos valores atualizados.',
    icon: 'Dinheiro',
  },
  {
    type: 'vehicleRotation',
    title: 'Rodízio Veicular',
    subtitle: 'Avisamos quando seu veículo não pode rodar.',
    icon: 'Calendario',
  },
] as const;

const PROPERTIES = {
  debits: 'MONITORAMENTO_DEBITOS',
  fipe: 'MONITORAMENTO_FIPE',
  vehicleRotation: 'MONITORAMENTO_RODIZIO',
} as const;

/** The topics of the notices that the person wants. */
export const NotificationsOptions = () => {
  const insets = useSafeAreaInsets();
  const { uf } = useVehicle().data;
  const { isOn, change } = useMonitoring();
  useFocusEffect(
    useCallback(() => {
      logEvent('VISUALIZOU_TELA_CONFIGURACAO_MONITORAMENTO');
      sendUxcamEvent('VISUALIZOU_TELA_CONFIGURACAO_MONITORAMENTO');
    }, []),
  );

  return (
    <Box flex={1} pt={insets.top} bg={colors.neutral_white}>
      <SubpageHeader title="Configurações de avisos" hasLargeTitle ml="0px" pb="8px" />
      <ScrollView contentContainerStyle={{ gap: 24, paddingHorizontal: 24, paddingBottom: insets.bottom + 24 }}>
        <Box>
          <Typography type="subtitle2" role="heading">
            Monitore o seu veículo
          </Typography>
          <Typography type="body2">Selecione os avisos que deseja receber</Typography>
        </Box>
        {OPTIONS.filter(({ type }) => type !== 'vehicleRotation' || uf === 'SP').map(({ type, ...option }) => (
          <ToggleComponent key={type} {...option} value={isOn(type)} onValueChange={(value) => change(type, value)} />
        ))}
      </ScrollView>
    </Box>
  );
};

type ToggleProps = {
  title: string;
  subtitle?: string;
  icon: IconName;
  value: boolean;
  onValueChange: (value: boolean) => void;
};

const ToggleComponent = ({ title, subtitle, icon, value, onValueChange }: ToggleProps) => (
  <Row style={{ gap: 16 }}>
    {!useHasLittleRoom() && <Icons icon={icon} />}
    <Box flex={1}>
      <Row alignItems="center" justifyContent="space-between" style={{ gap: 8 }}>
        <Typography aria-hidden type="button" flexShrink={1}>
          {title}
        </Typography>
        <Switch
          accessibilityLabel={title}
          value={value}
          onValueChange={onValueChange}
          thumbColor={colors.neutral_white}
          {...WEB_SWITCH}
          trackColor={{ true: colors.brand_primary, false: colors.neutral_medium }}
        />
      </Row>
      {subtitle && <Typography type="body2">{subtitle}</Typography>}
    </Box>
  </Row>
);

/** The browser uses its own colour for a switch that is on. */
const WEB_SWITCH = { activeThumbColor: colors.neutral_white };

/** Each switch changes at once. If the change can't be saved, it goes back. */
const useMonitoring = () => {
  const dispatch = useAppDispatch();
  const { monitoring } = useUser().data.user;
  const [wishes, setWishes] = useState<Partial<Record<Monitored, boolean>>>({});
  const saving = useRef(Promise.resolve());

  /**
   * The service saves all switches together. So each change waits for the one before it. Otherwise it could undo that one.
   */
  const save = async (type: Monitored, value: boolean) => {
    const stored = store.getState().user.user.monitoring;
    try {
      const isSaved = ({ monitoring: saved }: UserRecord) => saved?.[type] === value;
      await dispatch(saveOrFindUser({ monitoring: { ...stored, [type]: value } }, { useCase: 'MONITORING' }, isSaved));
      setUserProperties({ [PROPERTIES[type]]: value });
      setUserPropertiesBraze(PROPERTIES[type], value);
    } catch {
      showToast('error', 'Não conseguimos mudar os seus avisos. Tente de novo.');
    }
    setWishes((current) => (current[type] === value ? { ...current, [type]: undefined } : current));
  };

  return {
    isOn: (type: Monitored) => wishes[type] ?? monitoring?.[type] ?? false,
    change: (type: Monitored, value: boolean) => {
      setWishes((current) => ({ ...current, [type]: value }));
      saving.current = saving.current.then(() => save(type, value));
    },
  };
};
