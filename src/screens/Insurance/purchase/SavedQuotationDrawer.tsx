import type { FindQuotationOutput } from '@/api/insurance/quotations';
import { formatLicensePlate } from '@/api/vehicle/vehicleFormat';
import { Box, Button, colors, Drawer, Icons, Typography } from '@/design-system';
import { DrawerBody, DrawerFooter, DrawerHeader } from '@/design-system/Drawer';
import { useInsuranceVehicleType } from '@/hooks/insurance/useInsuranceVehicleType';
import { useViaCep } from '@/hooks/postalCode/useViaCep';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { formatCpf } from '@/utils/documents';

import { FactCard } from '../FactCard';
import { toPostalCode } from './answersOf';
import { vehicleIcons } from './payment/banners';

type SavedQuotationDrawerProps = {
  saved: FindQuotationOutput;
  onReuse: () => void;
  onChange: () => void;
  onClose: () => void;
};

/** Offers to use the person's former answers again, with the prices for them. */
export const SavedQuotationDrawer = ({ saved, onReuse, onChange, onClose }: SavedQuotationDrawerProps) => {
  const { licensePlate, model } = useVehicle().data;
  const { user, vehicle } = saved.params.data;
  const { data: answer, isLoading } = useViaCep(toPostalCode(vehicle.cep));
  const place = answer?.data;
  return (
    <Drawer isVisible handleCloseDrawer={onClose} aria-label={QUESTION}>
      <DrawerHeader>
        <Box alignItems="center" pb="16px" style={{ gap: 8 }}>
          <Icons icon="Escudo" width={48} height={48} fill={colors.brand_primary} />
          <Typography type="subtitle2" role="heading" align="center">
            {QUESTION}
          </Typography>
        </Box>
      </DrawerHeader>
      <DrawerBody>
        <Box style={{ gap: 8 }}>
          <FactCard
            icon={vehicleIcons[useInsuranceVehicleType()]}
            title={formatLicensePlate(licensePlate)}
            text={model}
          />
          <FactCard icon="Pessoa" title={`CPF ${formatCpf(user.cpf)}`} text={user.name} />
          <FactCard
            icon="Endereco"
            title={isLoading ? BLANK : `${place?.localidade || '-'} / ${place?.uf || '-'}`}
            text={isLoading ? BLANK : place?.bairro || '-'}
          />
        </Box>
      </DrawerBody>
      <DrawerFooter>
        <Box style={{ gap: 8 }}>
          <Button contained text="Cotar seguro" onPress={onReuse} />
          <Button outlined text="Trocar informações" onPress={onChange} />
        </Box>
      </DrawerFooter>
    </Drawer>
  );
};

/** Keeps the height of a line that is still loading. */
const BLANK = '\u00A0';

const QUESTION = 'Você quer cotar o seguro usando essas informações?';
