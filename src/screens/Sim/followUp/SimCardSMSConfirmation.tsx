import { useState } from 'react';

import { StepCard } from '@/components/orders/StepCard';
import { ShapeIconDoubleText, Typography } from '@/design-system';
import { useRefi } from '@/hooks/loans/useRefi';
import { formatPhone } from '@/utils/phone';

import { DrawerSMSConfirmation } from './DrawerSMSConfirmation';

/** SIM sends a code to the person's phone. With this code, the person confirms the proposal. */
export const SimCardSMSConfirmation = () => {
  const { data: proposal } = useRefi();
  const [isOpen, setOpen] = useState(false);
  if (proposal?.partner !== 'SIM' || proposal.status !== 'AUTENTICACAO') return null;

  return (
    <>
      <StepCard
        icon="Acerto"
        title="Autenticação de segurança"
        buttonText="Receber código via SMS"
        onPressButton={() => setOpen(true)}
      >
        <Typography type="button">Realize a autenticação de segurança para continuar.</Typography>
        <Typography type="body2">Siga as instruções para receber o código de segurança via SMS.</Typography>
        <ShapeIconDoubleText
          icon="Telefone"
          bgColor="brand_primary_light"
          topText="Celular cadastrado"
          bottomText={formatPhone(proposal.userPhone ?? '')}
        />
      </StepCard>
      {isOpen && <DrawerSMSConfirmation proposal={proposal} close={() => setOpen(false)} />}
    </>
  );
};
