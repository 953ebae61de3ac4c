import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { sendEventAndBraze } from '@/analytics/analytics';
import type { Debit } from '@/api/debits/debits';
import { PictureHeading } from '@/components/media/PictureHeading';
import { Box, Button, Typography } from '@/design-system';
import { useGoBack } from '@/design-system/useGoBack';
import { useOpenCheckout } from '@/hooks/checkout/useOpenCheckout';
import { useIpvaExperience } from '@/hooks/ipva/useIpvaExperience';
import { useIpvaStateConfig } from '@/hooks/ipva/useIpvaStateConfig';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import type { IpvaScreenParams } from '@/navigation/routes';
import { getDescriptionDetail } from '@/utils/offers';

import { IpvaOptions } from './IpvaOptions';
import { OfferedMethods } from './OfferedMethods';

/** The ways to pay the year's IPVA. Each opens the checkout, which selects its own debits. */
export const IpvaOffer = ({ customEnabledPaymentOptions, useCase }: IpvaScreenParams) => {
  const config = useIpvaStateConfig();
  const { ipvaDebits } = useIpvaExperience();
  const tell = useTellIpvaScreen();
  const close = useGoBack();
  const openCheckout = useOpenCheckout();

  const selectCheckout = () => {
    close();
    openCheckout();
  };

  const pay = (debit: Debit, index: number) => {
    tell('CLICOU_BOTAO_TELA_DE_PAGAR_NO_TARVIO_IPVA', { titulo: getClickEventTitle(debit, index, config) });
    selectCheckout();
  };

  const { uniqueQuotaIPVA: uniqueQuotas = [], installmentsIPVA: [nextInstallment] = [] } = ipvaDebits;

  return (
    <Box style={{ gap: 24 }}>
      <PictureHeading type="h2" path="img/ipva.png" width={120} height={104}>
        IPVA é no Vuziz Udo do Tarvio!
      </PictureHeading>
      <OfferedMethods
        names={customEnabledPaymentOptions?.length ? customEnabledPaymentOptions : config.paymentOptions}
      />
      <IpvaOptions debits={uniqueQuotas} title="Cota única do IPVA" onPress={pay} />
      {config.installmentsEnabled && nextInstallment && (
        <IpvaOptions debits={[nextInstallment]} title="Cota parcelada do IPVA" onPress={pay} />
      )}
      {!ipvaDebits.hasIPVADebit && (
        <Typography>{`Nenhum IPVA de ${config.ipvaYear} em aberto para o seu veículo.`}</Typography>
      )}
      <Button type="tertiary" outlined text="Valeu, Tarvio!" onPress={useCase === 'DEBITOS' ? selectCheckout : close} />
    </Box>
  );
};

type IpvaEvent = 'VISUALIZOU_TELA_DE_PAGAR_NO_TARVIO_IPVA' | 'CLICOU_BOTAO_TELA_DE_PAGAR_NO_TARVIO_IPVA';

/** Reports each time that the screen appears. Returns a function to report other events. */
const useTellIpvaScreen = () => {
  const { uf } = useVehicle().data;
  const isFocused = useIsFocused();

  const tell = (event: IpvaEvent, more?: { titulo?: string }) => {
    const properties = { estado: uf, ...more, versaoFullDialog: 'Versão Full Dialog Original' };
    sendEventAndBraze(event, properties);
  };

  const tellSight = useEffectEvent(() => tell('VISUALIZOU_TELA_DE_PAGAR_NO_TARVIO_IPVA'));
  useEffect(() => {
    if (isFocused) tellSight();
  }, [isFocused]);

  return tell;
};

/** The name of the pressed option in the analytics. */
export const getClickEventTitle = (
  { quota, description, descriptionDetail }: Debit,
  index: number,
  offer: Parameters<typeof getDescriptionDetail>[2],
) => {
  if (quota === undefined) return undefined;
  if (quota > 0) return `${quota}ª Parcela`;
  return `${description} ${getDescriptionDetail(descriptionDetail, index, offer)}`.trim();
};
