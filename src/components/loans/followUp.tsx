import type { ComponentProps, ReactNode } from 'react';

import type { RefiDTO } from '@/api/loans/refi';
import { Box, Button, Card, colors, Separator, Tip, Typography } from '@/design-system';
import { useHasLittleRoom } from '@/design-system/useAppWidth';

import { RemotePicture } from '../media/RemotePicture';
import { ParcelasETotalAPagar, ValorAReceberWithIcon } from './loanFigures';

type TopContentProps = {
  tip: ComponentProps<typeof Tip>;
  /** A path on the asset host. */
  image: string;
  refi: RefiDTO;
  children?: ReactNode;
};

/** The status of a loan. Once the lender has approved the loan, it also shows the amounts. */
export const TopContent = ({ tip, image, refi, children }: TopContentProps) => {
  const { approvedAmount, approvedInstallment, approvedInstallmentValue, monthlyPercentage, partner, status } = refi;
  return (
    <Box bg={colors.neutral_white} px="24px" py="24px" style={{ gap: 24 }}>
      <Box alignItems="center" style={{ gap: 16 }}>
        <Tip {...tip} />
        {!useHasLittleRoom() && <RemotePicture path={image} width={127} height={127} />}
        <Typography type="subtitle1" color="neutral_dark" align="center" role="heading">
          Empréstimo com garantia
        </Typography>
      </Box>
      {approvedAmount && status !== 'NEGADO' ? (
        <Card y="16px">
          <ValorAReceberWithIcon partner={partner} amount={approvedAmount} />
          {approvedInstallment && approvedInstallmentValue ? (
            <Box style={{ gap: 16 }}>
              <Separator />
              <ParcelasETotalAPagar
                loanTerm={approvedInstallment}
                installmentAmount={approvedInstallmentValue}
                monthlyInterestRate={monthlyPercentage}
                total={refi.totalPayableAmount}
              />
            </Box>
          ) : null}
        </Card>
      ) : null}
      {children}
    </Box>
  );
};

type RefiCTAWhatsAppProps = { text: string; buttonText: string; onPress: () => void };

/** Opens a chat with the lender's own support. */
export const RefiCTAWhatsApp = ({ text, buttonText, onPress }: RefiCTAWhatsAppProps) => (
  <Box pb="24px" style={{ gap: 16 }}>
    <Typography type="body2" weight={600} color="neutral_dark" align="center">
      {text}
    </Typography>
    <Button outlined text={buttonText} icon="Whatsapp" onPress={onPress} />
  </Box>
);
