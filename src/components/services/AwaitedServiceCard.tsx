import { LoadingShimmer } from '@/components/loaders/LoadingShimmer';
import { Card } from '@/design-system';

/** Replaces the card of a service that the person has, while its other data are loading. */
export const AwaitedServiceCard = () => (
  <Card>
    <LoadingShimmer label="Carregando o seu serviço" height={HEIGHT} />
  </Card>
);

/** The height of most of these cards, without the card's own padding. */
const HEIGHT = 96;
