import type { ReactNode } from 'react';

import type { Order } from '@/api/orders/order';
import { EditProfileForm } from '@/components/profile/EditProfileForm';
import { Typography } from '@/design-system';

import { CancelProgram } from './CancelProgram';
import { FlowPage, Heading } from './FlowPage';

/** Comes first where no e-mail is registered: that is where the codes and boletos go. */
export const AskForEmail = ({ order, header }: { order: Order; header: ReactNode }) => (
  <FlowPage header={header}>
    <Heading>Para qual e-mail enviamos o pagamento das parcelas?</Heading>
    <Typography>
      Você ainda não tem um e-mail cadastrado. É por ele que você recebe o boleto ou o código do Pix, na véspera de cada
      vencimento.
    </Typography>
    {/* Once it is saved, the account has one, and this page makes room. */}
    <EditProfileForm field="email" onSaved={() => undefined} />
    {order.orderSchedulerId && <CancelProgram order={order} />}
  </FlowPage>
);
