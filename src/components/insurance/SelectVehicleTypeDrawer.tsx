import type { InsuranceVehicleType } from '@/api/insurance/insurance';
import { Box, Card, colors, Drawer, type IconName, Icons, Typography } from '@/design-system';
import { DrawerBody, DrawerHeader } from '@/design-system/Drawer';
import { ShapeIconRow } from '@/design-system/ShapeIconRow';
import { TouchArea } from '@/design-system/TouchArea';

type SelectVehicleTypeDrawerProps = {
  handleCloseDrawer: () => void;
  /** No type means a vehicle of another kind. */
  onSelect: (type?: InsuranceVehicleType) => void;
};

const TYPES: [title: string, icon: IconName, type?: InsuranceVehicleType][] = [
  ['Moto', 'Moto', 'MOTO'],
  ['Carro', 'Automovel', 'CARRO'],
  ['Caminhão ou reboque', 'Caminhao', 'CAMINHAO'],
  ['Outros', 'Ajuda'],
];

/** Asks for the vehicle's type if no service knows it. The insurers depend on the type. */
export const SelectVehicleTypeDrawer = ({ handleCloseDrawer, onSelect }: SelectVehicleTypeDrawerProps) => (
  <Drawer isVisible handleCloseDrawer={handleCloseDrawer} aria-label={QUESTION}>
    <DrawerHeader>
      <Box alignItems="center" mb="16px" style={{ gap: 8 }}>
        <Icons icon="Escudo" width={48} height={48} fill={colors.brand_primary} />
        <Typography type="subtitle2" role="heading" align="center">
          {QUESTION}
        </Typography>
      </Box>
    </DrawerHeader>
    <DrawerBody>
      <Box style={{ gap: 8 }}>
        {TYPES.map(([title, icon, type]) => (
          <TouchArea key={title} onPress={() => onSelect(type)}>
            <Card>
              <ShapeIconRow
                icon={icon}
                iconColor="brand_primary_darkest"
                bgColor="status_info_light"
                iconSize={20}
                end={<Icons icon="DirecaoDir" />}
              >
                <Typography type="button">{title}</Typography>
              </ShapeIconRow>
            </Card>
          </TouchArea>
        ))}
      </Box>
    </DrawerBody>
  </Drawer>
);

const QUESTION = 'Qual o tipo do seu veículo ?';
