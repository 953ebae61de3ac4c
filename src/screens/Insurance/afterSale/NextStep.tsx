import type { InsuranceOrder } from '@/api/insurance/insurance';
import { MeuSeguroSuhaiCard } from '@/components/insurance/MeuSeguroSuhaiCard';
import { Disclaimer } from '@/design-system';
import { useMeuSeguro } from '@/hooks/insurance/useInsurancesSuhai';
import { usePolicyVehicleIdLast } from '@/hooks/insurance/usePolicy';

import { BoletoCard } from './BoletoCard';
import { isRastreador, isRecusaReavaliavel } from './deadlineText';
import { FacaUmNovoPedido } from './FacaUmNovoPedido';
import { CardRecusaReavalivel } from './pendencies/CardRecusaReavalivel';
import { CardsRastreador } from './pendencies/CardsRastreador';
import { CardsVistoria } from './pendencies/CardsVistoria';

/** The person's next step for an order. */
export const NextStep = ({ order }: { order: InsuranceOrder }) => {
  if (order.status === 'PAGAMENTO') return order.paymentMethod === 'BOLETO' ? <BoletoCard insurance={order} /> : null;
  if (order.status === 'CONCLUIDO') return <WayToMeuSeguro order={order} />;
  if (order.status === 'NEGADO') return <FacaUmNovoPedido vehicleId={order.vehicleId} />;
  if (isRastreador(order)) return <CardsRastreador {...order} />;
  return isRecusaReavaliavel(order) ? <CardRecusaReavalivel order={order} /> : <CardsVistoria {...order} />;
};

/** The insurance page always shows the current vehicle's insurance, and this order may be for another vehicle. */
const WayToMeuSeguro = ({ order }: { order: InsuranceOrder }) => {
  const { data: insured } = useMeuSeguro();
  const { data: policy } = usePolicyVehicleIdLast(insured);
  return insured?.vehicleId === order.vehicleId ? (
    <MeuSeguroSuhaiCard policy={policy} />
  ) : (
    <Disclaimer
      type="secondary"
      color="INFO"
      iconName="Info"
      text="Para ver a apólice e os boletos deste seguro, troque para o veículo segurado."
    />
  );
};
