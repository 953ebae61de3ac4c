import { useState } from 'react';
import { ScrollView } from 'react-native';

import type { Order } from '@/api/orders/order';
import { RemotePicture } from '@/components/media/RemotePicture';
import { Disclaimer, Icons, Row, Typography } from '@/design-system';
import { TypographyEnhanced } from '@/design-system/TypographyEnhanced';

import { Actions } from './Actions';
import { ChangeVehicleDrawer } from './ChangeVehicleDrawer';
import { type Fold, IdentifiedFines } from './IdentifiedFines';
import { WHAT_HAPPENED, WHAT_TO_KNOW } from './texts';

type HowToUnblockProps = { order?: Order; licensePlate: string; canAskRefund: boolean; fold: Fold };

/** What holds the document back. It keeps to the orders that it opened with, so that nothing moves under a finger. */
export const HowToUnblock = ({ fold, ...opened }: HowToUnblockProps) => {
  const [{ order, licensePlate, canAskRefund }] = useState(opened);
  const [isOfOtherVehicle, setOfOtherVehicle] = useState(
    Boolean(order && licensePlate && order.license_plate !== licensePlate),
  );

  return (
    <>
      <ScrollView contentContainerStyle={{ padding: 16, gap: 24 }}>
        <Row alignItems="center" justifyContent="space-between">
          <Typography type="subtitle1" role="heading" flexShrink={1}>
            {'Você precisa\ndesbloquear seu\nveículo para continuar'}
          </Typography>
          <RemotePicture path="img/hand-phone-lock.png" width={89} height={102} />
        </Row>
        <Disclaimer
          color="RED"
          type="secondary"
          noIcon
          text={
            <TypographyEnhanced type="caption" color="status_error">
              {WHAT_HAPPENED}
            </TypographyEnhanced>
          }
        />
        <IdentifiedFines fold={fold} />
        <Row alignItems="center">
          <Icons icon="Ajuda" />
          <Typography type="subtitle2" role="heading" ml="8px">
            Como resolver
          </Typography>
        </Row>
        <TypographyEnhanced type="body2">{WHAT_TO_KNOW}</TypographyEnhanced>
      </ScrollView>
      <Actions order={canAskRefund ? order : undefined} licensePlate={licensePlate} disabled={isOfOtherVehicle} />
      {order && (
        <ChangeVehicleDrawer
          isVisible={isOfOtherVehicle}
          found={licensePlate}
          expected={order.license_plate}
          hide={() => setOfOtherVehicle(false)}
        />
      )}
    </>
  );
};
