import { useNavigation, useRoute } from '@react-navigation/native';
import type { ReactNode } from 'react';

import { sendEventAndBraze } from '@/analytics/analytics';
import type { FipePricePreview } from '@/api/fipe/fipeClient';
import { Banner } from '@/components/cards/Banner';
import { Box, colors, type IconName, Icons, Row, Separator, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import { useFipeValueStatus } from '@/hooks/fipe/useFipe';
import { useUser } from '@/hooks/user/useUser';

const TITLE = 'Valor do veículo pela Fipe';

/** The current vehicle's price, or a button to find it out. */
export const FipeSection = () => {
  const navigation = useNavigation();
  const { name: Tela } = useRoute();
  const { isLoading: isLoadingUser, hasVehicle, data } = useUser();
  const { data: preview, isLoading } = useFipeValueStatus(data.user.lastVehicleId);
  if (!isLoadingUser && !hasVehicle) return null;

  const tell = (Preview: 'Sim' | 'Não') =>
    sendEventAndBraze('CLICOU_NO_BOTAO_CONSULTA_TABELA_FIPE', { Tela, Source: 'Default', Preview });
  const openPrice = () => {
    tell('Sim');
    navigation.navigate('FipeHome');
  };

  return (
    <Box
      mb="24px"
      minHeight={HEIGHT}
      justifyContent="center"
      borderWidth={1}
      borderColor={colors.neutral_lightest}
      borderRadius="8px"
      bg={colors.neutral_white}
    >
      {preview ? (
        <TouchArea role="link" onPress={openPrice}>
          <Priced icon={VEHICLES[Number(preview.vehicleType)]}>
            <Price {...preview} />
          </Priced>
        </TouchArea>
      ) : isLoading || isLoadingUser ? (
        <Priced>
          <Box role="progressbar" aria-label="Carregando o valor" h={26} justifyContent="center">
            <Box w="50%" h={16} borderRadius="4px" bg={colors.neutral_light} />
          </Box>
        </Priced>
      ) : (
        <Banner
          title={TITLE}
          description="Vem saber como a tabela Fipe está avaliando seu veículo"
          icon={<Icons icon="Estatistica" width={18} height={18} fill={colors.brand_primary_lightest} />}
          iconBg={colors.brand_primary_dark}
          link={{ screen: 'FipeModelSelection' }}
          onPress={() => tell('Não')}
        />
      )}
    </Box>
  );
};

/** All variants of the card have this height, so that nothing moves when the price comes. */
const HEIGHT = 110;

const VEHICLES: Partial<Record<number, IconName>> = { 1: 'Automovel', 2: 'Moto', 3: 'Caminhao' };

const Priced = ({ icon = 'Estatistica', children }: { icon?: IconName; children: ReactNode }) => (
  <Box p="16px">
    <Row alignItems="center" mb="8px">
      <Box
        w={32}
        h={32}
        mr="8px"
        alignItems="center"
        justifyContent="center"
        bg={colors.brand_primary_dark}
        borderRadius="32px"
      >
        <Icons icon={icon} width={18} height={18} fill={colors.brand_primary_lightest} />
      </Box>
      <Typography type="button" flex={1}>
        {TITLE}
      </Typography>
      <Icons icon="DirecaoDir" fill={colors.neutral_dark} />
    </Row>
    <Separator />
    <Box mt="8px">{children}</Box>
  </Box>
);

type Trend = { icon: IconName; color: 'status_success' | 'status_error' | 'status_info'; label: string };

const TRENDS: Partial<Record<string, Trend>> = {
  INCREASED: { icon: 'Estatistica', color: 'status_success', label: 'subiu' },
  DECREASED: { icon: 'Estatistica2', color: 'status_error', label: 'caiu' },
};
const STEADY: Trend = { icon: 'Estatistica3', color: 'status_info', label: 'estável' };

const Price = ({ value, valueStatus = '', date }: FipePricePreview) => {
  const { icon, color, label } = TRENDS[valueStatus] ?? STEADY;
  return (
    <Row alignItems="center" justifyContent="space-between" flexWrap="wrap">
      <Row alignItems="center" p="4px" borderRadius="4px" bg={colors[`${color}_light`]}>
        <Icons icon={icon} width={18} height={18} fill={colors[color]} />
        <Typography type="body2" color={color} ml="8px" aria-label={`${value}, ${label}`}>
          {value}
        </Typography>
      </Row>
      {date?.full ? <Typography type="caption">{date.full}</Typography> : null}
    </Row>
  );
};
