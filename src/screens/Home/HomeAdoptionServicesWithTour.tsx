import { type ComponentRef, lazy, Suspense, useRef } from 'react';
import { View } from 'react-native';

import { PieceBoundary } from '@/components/feedback/PieceBoundary';
import { AdoptionServiceSection } from '@/components/services/AdoptionServiceSection';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';

const TourGuideNovasIniciativas = lazy(async () => ({
  default: (await import('./novasIniciativas/TourGuideNovasIniciativas')).TourGuideNovasIniciativas,
}));

/** The services that the person doesn't have yet. A tour points at them once. */
export const HomeAdoptionServicesWithTour = () => {
  const target = useRef<ComponentRef<typeof View>>(null);
  const hasTour = useTestABConfig().tour_guide_novas_iniciativas;
  return (
    <>
      <View ref={target} collapsable={false}>
        <AdoptionServiceSection sourceScreen="Home" />
      </View>
      {hasTour && (
        <PieceBoundary place="Erro no tour de novas iniciativas">
          <Suspense>
            <TourGuideNovasIniciativas target={target} />
          </Suspense>
        </PieceBoundary>
      )}
    </>
  );
};
