import { InsuranceServiceCardInfo } from '@/components/insurance/InsuranceServiceCardInfo';
import { Box, Typography } from '@/design-system';
import { useQuotationInsurance } from '@/hooks/insurance/useQuotationInsurance';
import { useShouldShowInsurance } from '@/hooks/insurance/useShouldShowInsurance';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

/** Offers another insurance after a refusal. Offers are only for the current vehicle. */
export const FacaUmNovoPedido = ({ vehicleId }: { vehicleId?: number }) => {
  const { shouldShowInsuranceOffer } = useShouldShowInsurance();
  const { data: saved, isLoading } = useQuotationInsurance();
  const isCurrent = useVehicle().data.id === vehicleId;
  return isCurrent && shouldShowInsuranceOffer && !isLoading && !saved?.isActive ? (
    <Box style={{ gap: 16 }}>
      <Typography type="subtitle2" size="18px" role="heading">
        Faça um novo pedido
      </Typography>
      <InsuranceServiceCardInfo origin="Serviços" />
    </Box>
  ) : null;
};
