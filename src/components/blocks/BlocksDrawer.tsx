import { ScrollView } from 'react-native';

import type { VehicleBlock } from '@/api/vehicle/vehicleRecord';
import { Loading } from '@/components/feedback/Loading';
import { openChatWithText } from '@/components/help/openChatWithText';
import { WarningHeader } from '@/components/modals/WarningHeader';
import { Accordion, Box, Button, Carousel, Link, Row, Typography, colors } from '@/design-system';
import { DrawerBody, DrawerFooter } from '@/design-system/Drawer';
import { useAppWidth } from '@/design-system/useAppWidth';
import { useConfig } from '@/hooks/config/useRemoteConfig';
import { useVehicleBlocks } from '@/hooks/vehicle/useVehicleBlocks';
import { requestVehicleRestrictions } from '@/push/requestVehicleRestrictions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

type BlocksDrawerProps = { closeDrawer: () => void; description: string };

/** The drawer's text about the blocks that stop the vehicle's licensing. The caller opens and closes the drawer. */
export const BlocksDrawer = ({ closeDrawer, description }: BlocksDrawerProps) => {
  const { data: blocks, isLoading, isError } = useVehicleBlocks();

  return (
    <Box testID="blocks-drawer-container">
      <WarningHeader title="Encontramos bloqueios para o veículo selecionado" />
      <DrawerBody>
        <Typography type="body2" color="neutral_dark" align="center" mb="16px">
          {description}
        </Typography>
        {isError ? <Failed /> : isLoading ? <Loading label="Carregando os bloqueios" /> : <Blocks blocks={blocks} />}
        {!isLoading && blocks.every(({ help }) => help) && <CallTarvio />}
      </DrawerBody>
      <DrawerFooter>
        <Button outlined text="Fechar" onPress={closeDrawer} />
      </DrawerFooter>
    </Box>
  );
};

const Blocks = ({ blocks }: { blocks: VehicleBlock[] }) => {
  const width = useAppWidth();
  return (
    <ScrollView style={{ maxHeight: 250 }}>
      <Carousel
        data={blocks}
        // A part of the next card is visible.
        itemWidth={blocks.length > 1 ? width * 0.75 : width - 80}
        backgroundColor={colors.neutral_white}
        style={{ width: '100%' }}
        renderItem={({ item: { title, description } }) => (
          <Box pr={blocks.length > 1 ? '8px' : undefined}>
            <Accordion type="ERROR" title={title} description={description} isClosable={false} />
          </Box>
        )}
      />
    </ScrollView>
  );
};

const Failed = () => {
  const dispatch = useAppDispatch();
  const vehicleId = useAppSelector(({ user }) => user.user.lastVehicleId);
  return (
    <Box role="alert" alignItems="center">
      <Typography align="center" mb="8px">
        Não conseguimos carregar os bloqueios.
      </Typography>
      {vehicleId ? (
        <Button text="Tentar de novo" onPress={() => void dispatch(requestVehicleRestrictions({ vehicleId }))} />
      ) : null}
    </Box>
  );
};

const MESSAGE = 'Olá Tarvio, quero licenciar meu veículo, mas ele contém bloqueios, me ajuda?';

/** Offers help with a vehicle's blocks, if there is a chat to open. */
const CallTarvio = () => {
  const url = useConfig('orderUrl');
  return url ? (
    <Row alignItems="center" justifyContent="center" py="12px">
      <Typography type="caption" mr="8px">
        Dúvidas?
      </Typography>
      <Link type="DARK" text="Chama o Tarvio" icon="Ajuda" onPress={() => openChatWithText(url, MESSAGE)} />
    </Row>
  ) : null;
};
