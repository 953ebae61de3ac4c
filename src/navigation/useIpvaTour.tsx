import { type RouteProp, useRoute } from '@react-navigation/native';

import { DebitGroupType } from '@/api/debits/debits';
import { useOpenOverHome } from '@/components/drawers/openByItself';
import { Position, type SpotlightTourStep } from '@/components/tour/tour';
import { TourTip } from '@/components/tour/TourTip';
import { useSpotlightTour } from '@/components/tour/useSpotlightTour';
import { useOpenCheckout } from '@/hooks/checkout/useOpenCheckout';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { useDebits } from '@/hooks/debits/useDebits';
import { useUser } from '@/hooks/user/useUser';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { useAppDispatch } from '@/store/hooks';
import { updateUser } from '@/store/user/actions';

import type { MainStackParams } from './routes';

const STATES = ['SP', 'PR', 'SC', 'MG'];

/** The debits list marks the places that these texts point at. */
const TITLES = [
  'Oi, motorista! Você sabia que aqui no Tarvio dá pra pagar o IPVA do seu veículo?',
  'Na seção de Débitos do Veículo, você encontra todas as opções de pagamento do seu IPVA',
  'Aqui tem o valor total dos débitos obrigatórios, e você pode escolher quais deles pagar',
  'Confira aqui a melhor forma de pagar! Para saber mais, clique em Escolher débitos',
];

/** Shows people with an open IPVA, once, how to pay it in the app. */
export const useIpvaTour = () => {
  const dispatch = useAppDispatch();
  const openCheckout = useOpenCheckout();
  const { start } = useSpotlightTour();
  const { tourGuideIPVA } = useTestABConfig();
  const { completedTourIPVA } = useUser().data.user;
  const { uf } = useVehicle().data;
  const { debits_groups: groups } = useDebits().data;
  const opened = useRoute<RouteProp<MainStackParams, 'TabOutlet'>>().params;
  const { cameFromOnboard, useCase: wish } = (opened?.screen === 'Home' && opened.params) || {};

  const owesIpva = groups.some(({ type }) => type === DebitGroupType.CURRENT_IPVA);
  const isWanted = !cameFromOnboard || wish === 'IPVA';
  const isOfState = STATES.includes((uf ?? '').trim().toUpperCase());

  const show = () => {
    void start(
      TITLES.map((title, index): SpotlightTourStep => {
        const isLast = index === TITLES.length - 1;
        return {
          position: Position.TOP,
          render: (step) => (
            <TourTip
              {...step}
              title={title}
              finishButtonText="Escolher débitos"
              handleStop={isLast ? openCheckout : undefined}
            />
          ),
        };
      }),
      'ipva',
    );
    dispatch(updateUser({ completedTourIPVA: true }, { useCase: 'TAB_OUTLET_UPDATE_USER' })).catch(() => undefined);
  };

  useOpenOverHome(tourGuideIPVA && owesIpva && isWanted && isOfState && !completedTourIPVA, show);
};
