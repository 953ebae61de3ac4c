import { type ReactNode, useState } from 'react';

import { sendEvent } from '@/analytics/analytics';
import type { AvailableService } from '@/api/services/vehicleServices';
import { Box, Button, type ColorName, colors, Drawer, Icons, SimpleDrawer, Typography } from '@/design-system';
import { TextRow } from '@/design-system/TextRow';
import { TouchArea } from '@/design-system/TouchArea';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { formatAmount } from '@/utils/money';

import { DebitExtraInfoModal } from './DebitExtraInfoModal';

type Fee = AvailableService['fee'];

/** The fee for finding and unblocking RENAINF fines. */
export const RenainfFee = ({ fee }: { fee: Fee }) => {
  const [isExplained, setExplained] = useState(false);
  const explain = () => {
    sendEvent('VISUALIZOU_DRAWER_DE_TARIFA_RENAINF');
    setExplained(true);
  };
  const close = () => setExplained(false);

  return (
    <FeeRow fee={fee} onPress={explain}>
      <Drawer isVisible={isExplained} handleCloseDrawer={close} aria-label="Tarifa desbloqueio Renainf">
        <Box alignItems="center" pb="24px">
          <Icons icon="Ajuda" width={48} height={48} fill={colors.brand_primary} />
          <Typography type="subtitle2" role="heading" mt="16px" mb="16px">
            Tarifa desbloqueio Renainf
          </Typography>
          <Typography align="center">{RENAINF_FEE}</Typography>
        </Box>
        <Button contained text="Entendi, Tarvio" onPress={close} />
      </Drawer>
    </FeeRow>
  );
};

type LicensingFeeProps = { service: AvailableService; isGreyed?: boolean; isExplainedInDrawer?: boolean };

/** The fee for licensing the vehicle. */
export const LicensingFee = ({ service, isGreyed, isExplainedInDrawer }: LicensingFeeProps) => {
  const [isExplained, setExplained] = useState(false);
  const close = () => setExplained(false);
  const texts = { title: service.fee.label, description: licensingFeeText(service) };
  return (
    <FeeRow fee={service.fee} color={isGreyed ? 'neutral_dark' : 'neutral_darkest'} onPress={() => setExplained(true)}>
      {isExplainedInDrawer ? (
        <SimpleDrawer isVisible={isExplained} handleCloseDrawer={close} {...texts} />
      ) : (
        <DebitExtraInfoModal visible={isExplained} closeModal={close} {...texts} />
      )}
    </FeeRow>
  );
};

type FeeRowProps = { fee: Fee; color?: ColorName; onPress: () => void; children: ReactNode };

/** The fee, with a button that explains it. */
const FeeRow = ({ fee, color = 'neutral_darkest', onPress, children }: FeeRowProps) => {
  const { testABTariffRemovalLayout } = useTestABConfig();
  if (testABTariffRemovalLayout) return null;
  return (
    <TextRow alignItems="center" justifyContent="space-between" py="4px">
      <TouchArea
        onPress={onPress}
        style={{ flexDirection: 'row', alignItems: 'center', flexShrink: 1, minHeight: 44, paddingRight: 8 }}
      >
        <Typography type="body2" color={color} flexShrink={1} mr="8px">
          {fee.label}
        </Typography>
        <Icons icon="Ajuda" width={16} height={16} fill={colors.brand_primary_darkest} />
      </TouchArea>
      <Typography type="body2" weight={700} color={color} flexShrink={0}>
        {formatAmount(fee.value)}
      </Typography>
      {children}
    </TextRow>
  );
};

const licensingFeeText = ({ type, fee }: AvailableService) => {
  const work =
    type === 'LICENCIAMENTO'
      ? 'emitir, em poucos cliques, o documento'
      : 'realizar, em poucos cliques, o licenciamento';
  return `Essa é a nossa tarifa de serviço para garantir o seu licenciamento.

O valor é de ${formatAmount(fee.value)}. O Tarvio oferece a comodidade de poder ${work} do seu veículo sem nenhuma dor de cabeça!`;
};

const RENAINF_FEE = `É a tarifa pelos serviços de busca dos boletos junto aos órgãos autuadores para que você possa fazer o pagamento das multas Renainf.

Também faremos o acompanhamento da liquidação desses débitos, da baixa da multa e da baixa do bloqueio Renainf junto ao Detran, até que o CRLV esteja liberado para emissão.

Assim você poderá ter o documento do veículo aqui no aplicativo, com comodidade e sem nenhuma dor de cabeça!`;
