/*
 * Reports the opening of the licence screen to several analytics services, with the same facts
 * under the names that each call uses. It takes the data as they are at that moment and doesn't
 * wait for loading to end, which is why the loading flag is part of the report. The effect runs on
 * mount, so later changes of the licence send nothing.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import {
  sendEvent,
  sendEventBraze,
  sendEventFirebase,
  sendUxcamEvent,
  setUxcamUserProperties,
} from '@/analytics/analytics';
import { useDriverLicense } from '@/hooks/driversLicense/useDriverLicense';
import type { TabParams } from '@/navigation/routes';

/** When the tab first opens, reports the licence's status once, as far as it is known. */
export const useTellLicenseScreen = () => {
  // Without route parameters the opening is put down to the tab itself.
  const { triggerButton = 'Aba de CNH' } = useRoute<RouteProp<TabParams, 'DriverLicenseV2'>>().params ?? {};
  const { data: license, isLoading } = useDriverLicense();

  // An effect event reads the current licence and loading flag without making them dependencies,
  // so the effect below can keep its empty list.
  const onOpen = useEffectEvent(() => {
    const { breakdown, score, situation, state, verySeriousInfractions } = license;
    // The status in the breakdown goes first; the licence's own status is used only if that one is
    // missing.
    const cnhStatus = breakdown?.status ?? license.status;
    const hasTrafficTickets = Boolean(score);
    // An empty list gives 0, while a missing one gives "N/A", so that unknown isn't counted as
    // none.
    const trafficTicketsQuantity = breakdown?.fines?.length ?? 'N/A';
    const TEM_BREAKDOWN = breakdown ? 'SIM' : 'NÃO';

    sendEventBraze('CONSULTA_TELA_CNH');
    sendEventFirebase('app_cnh_screenView', {
      screen: 'cnh',
      cnhStatus,
      cnhSituation: situation || 'N/A',
      hasTrafficTickets,
      loadingCnh: isLoading,
      trafficTicketsQuantity,
      verySeriousInfractions,
      targetButton: triggerButton,
    });
    sendEvent('VISUALIZOU_A_TELA_DE_CNH_2_0', {
      STATUS_DA_CNH: cnhStatus,
      SITUACAO_DA_CNH: situation,
      CONTEM_MULTAS: hasTrafficTickets,
      CARREGANDO_CNH: isLoading,
      QUANTIDADE_DE_MULTAS: trafficTicketsQuantity,
      QUANTIDADE_DE_MULTAS_GRAVISSIMAS: verySeriousInfractions,
      BOTAO_DE_DISPARO: triggerButton,
      TEM_BREAKDOWN,
      ESTADO_DA_CNH: state,
      DATA_DE_VENCIMENTO: license.expiration?.date,
      MOCKED: license.mocked,
      PERMISSION: license.permission?.status,
      CONSENT: license.consent?.status,
    });
    setUxcamUserProperties('ESTADO_CNH', state);
    sendUxcamEvent('VISUALIZOU_A_TELA_DE_CNH', { 'Tem Breakdown': TEM_BREAKDOWN });
  });

  useEffect(() => onOpen(), []);
};
