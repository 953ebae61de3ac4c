import { LoadingShimmer } from '@/components/loaders/LoadingShimmer';
import { Card } from '@/design-system';

/** In place of a service that the person has, while the rest of what is known of it comes. */
export const AwaitedServiceCard = () => (
  <Card>
    <LoadingShimmer label="Carregando o seu serviço" height={HEIGHT} />
  </Card>
);

/** Of most of them, without the card's own edges. */
const HEIGHT = 96;
