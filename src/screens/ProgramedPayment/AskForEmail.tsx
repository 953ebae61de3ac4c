import type { ReactNode } from 'react';

import type { Order } from '@/api/orders/order';
import { EditProfileForm } from '@/components/profile/EditProfileForm';
import { Typography } from '@/design-system';

import { CancelProgram } from './CancelProgram';
import { FlowPage, Heading } from './FlowPage';

/** The first step if the account has no e-mail address. The codes and boletos are sent there. */
export const AskForEmail = ({ order, header }: { order: Order; header: ReactNode }) => (
  <FlowPage header={header}>
    <Heading>Para qual e-mail enviamos o pagamento das parcelas?</Heading>
    <Typography>
      Você ainda não tem um e-mail cadastrado. É por ele que você recebe o boleto ou o código do Pix, na véspera de cada
      vencimento.
    </Typography>
    {/* Once the address is saved, the next page replaces this one. */}
    <EditProfileForm field="email" onSaved={() => undefined} />
    {order.orderSchedulerId && <CancelProgram order={order} />}
  </FlowPage>
);
