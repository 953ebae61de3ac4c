import { StackActions, useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';

import { sendEventAndBraze } from '@/analytics/analytics';
import { useInvitation } from '@/components/referral/useInvitation';
import { showToast } from '@/components/toast/showToast';
import { Box, Button, colors, Drawer, Icons, Row, Typography } from '@/design-system';
import { DrawerBody, DrawerFooter } from '@/design-system/Drawer';
import { TouchArea } from '@/design-system/TouchArea';
import { useFipeByLicensePlate, useFipeValueStatus } from '@/hooks/fipe/useFipe';
import { useFipeContext } from '@/hooks/fipe/useFipeContext';
import { useUser } from '@/hooks/user/useUser';

import { FipeErrorScreen, kindOf } from './FipeErrorScreen';
import { FipeLoader, FipePage } from './FipePage';
import { ListOptions } from './ListOptions';
import { MaybeAwarenessServices } from './MaybeAwarenessServices';
import { CountSection, PriceItem, useCurrentPrices, VehicleInfo } from './prices';
import { useChooseVersion } from './useChooseVersion';

/** The vehicle's price in the FIPE table. */
export const FipeHome = () => {
  const navigation = useNavigation();
  const { leave, drawer } = useInvitation('FIPE');
  const isFocused = useIsFocused();
  const [isChanging, setChanging] = useState(false);
  const models = useFipeByLicensePlate().data?.fipeModelsAndCodes ?? [];
  const history = useCurrentPrices();
  const prices = history.data?.prices ?? [];
  const hasPrices = prices.length > 0;
  const hasFailed = history.isError && !history.isFetching;
  const isLoading = !history.data && !hasFailed;
  const canChange = models.length > 1;
  useWayToSelection();
  useKeepOnlyPriced(hasPrices);

  useEffect(() => {
    if (isFocused) sendEventAndBraze('VISUALIZOU_A_TELA_DE_VALOR_DO_VEICULO');
  }, [isFocused]);

  const change = () => {
    sendEventAndBraze('CLICOU_NO_BOTAO_ALTERAR_MODELO');
    setChanging(true);
  };

  return (
    <FipePage
      title="Tabela Fipe"
      onLeftIconPress={() => leave(!hasFailed)}
      rightIcon="Ajuda"
      rightIconText="Sobre"
      onRightIconPress={() => navigation.navigate('AboutFipe')}
    >
      <FipeLoader isVisible={isLoading && isFocused} />
      {(hasPrices || (canChange && !isLoading)) && <VehicleInfo onPress={canChange ? change : undefined} />}
      {hasFailed && <FipeErrorScreen errorType={kindOf(history.error)} onRetry={() => void history.refetch()} />}
      {history.data && !hasPrices && <FipeErrorScreen errorType="noFipeCode" />}
      {hasPrices && (
        <>
          <Box px="24px" pb="24px">
            <CountSection fipeValue={prices[0]} />
            <Row justifyContent="space-between" alignItems="center" flexWrap="wrap" mb="8px" style={styles.heading}>
              <Row alignItems="center" flexShrink={1}>
                <Icons icon="Calendario" />
                <Typography type="subtitle2" ml="8px" flexShrink={1}>
                  Últimos 3 meses
                </Typography>
              </Row>
              <TouchArea
                role="link"
                reach={12}
                onPress={() => navigation.navigate('FipeHistory')}
                style={styles.history}
              >
                <Typography type="caption" color="brand_primary_darkest">
                  Ver histórico
                </Typography>
                <Icons icon="Documento" fill={colors.brand_primary_darkest} />
              </TouchArea>
            </Row>
            {prices.slice(0, 3).map((price) => (
              <PriceItem key={`${price.month} ${price.year}`} {...price} />
            ))}
          </Box>
          <MaybeAwarenessServices currentValue={prices[0]!.priceFormatted} customHeaderIcon />
        </>
      )}
      {drawer}
      <ModelOptionsDrawer isVisible={isChanging} handleClose={() => setChanging(false)} />
    </FipePage>
  );
};

/**
 * If the table has no prices for the chosen version, that choice is forgotten when the page closes. The next visit starts
 * with the former version.
 */
const useKeepOnlyPriced = (hasPrices: boolean) => {
  const { forgetChoice } = useFipeContext();
  const leave = useEffectEvent(() => {
    if (!hasPrices) forgetChoice();
  });
  useEffect(() => () => leave(), []);
};

/** Without a known version, there are no prices. Then the person first chooses one. */
const useWayToSelection = () => {
  const navigation = useNavigation();
  const { current } = useFipeContext();
  const preview = useFipeValueStatus(useUser().data.user.lastVehicleId);
  const isMissing = !current && !preview.isLoading;
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isMissing && isFocused) navigation.dispatch(StackActions.replace('FipeModelSelection'));
  }, [navigation, isMissing, isFocused]);
};

type ModelOptionsDrawerProps = { isVisible: boolean; handleClose: () => void };

const ModelOptionsDrawer = ({ isVisible, handleClose }: ModelOptionsDrawerProps) => {
  const models = useFipeByLicensePlate().data?.fipeModelsAndCodes ?? [];
  const { current } = useFipeContext();
  const { choose, isAsking } = useChooseVersion();
  const isFocused = useIsFocused();
  const history = useCurrentPrices();

  const press = async (fipeCode: string) => {
    handleClose();
    if (fipeCode === current?.fipeCode) {
      if (history.data?.prices.length) return;
      // The version may have prices by now, or they may be for another year.
      void history.refetch();
    }
    if (await choose(fipeCode)) return;
    showToast('error', 'Não conseguimos alterar a versão. Tente de novo.');
  };

  return (
    <>
      <FipeLoader isVisible={isAsking && isFocused} />
      <Drawer isVisible={isVisible} handleCloseDrawer={handleClose} aria-label="Alterar Versão do veículo">
        <Typography type="subtitle2" align="center" role="heading" mb="8px">
          Alterar Versão do veículo
        </Typography>
        <DrawerBody>
          <ListOptions data={models} onPressItem={({ value }) => void press(value)} />
        </DrawerBody>
        <DrawerFooter>
          <Button text="Fechar" onPress={handleClose} />
        </DrawerFooter>
      </Drawer>
    </>
  );
};

const styles = StyleSheet.create({
  heading: { gap: 8 },
  history: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
