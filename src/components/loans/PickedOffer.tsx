import type { ReactNode } from 'react';

import { amplitudeEventRefiClicouParaVerDetalhesDaProposta } from '@/analytics/funnels/loans';
import type { Partner } from '@/api/loans/refi';
import type { ProposalDetails } from '@/api/loans/simulation';
import { Box, Button, Drawer, type IconName, Icons, Link, Separator, Typography } from '@/design-system';

import { CondicoesDeProposta } from './CondicoesDeProposta';
import {
  EmXVezesETaxaDeJuros,
  lenderNames,
  LoanTotals,
  mapPartnerToLogo,
  ParcelasETotalAPagar,
  PartnerRowDetail,
} from './loanFigures';

type PickedOfferProps = {
  partner: Partner;
  details: Pick<ProposalDetails, 'loanTerm' | 'loanTermAmount' | 'monthlyInterestRate'>;
  /** In reais. Replaces the instalments, which are also shown above. */
  loanAmount?: number;
  onExplainPartner: () => void;
  onShowDetails: () => void;
};

/** The offer that the person chose. It shows before they answer more questions for it. */
export const PickedOffer = ({ partner, details, loanAmount, onExplainPartner, onShowDetails }: PickedOfferProps) => {
  const { loanTerm, loanTermAmount: installmentAmount, monthlyInterestRate } = details;
  const icon = mapPartnerToLogo[partner];
  return (
    <Box style={{ gap: 16 }}>
      <PartnerRowDetail icon={icon} text={lenderNames[partner]} onClick={onExplainPartner} />
      <Separator />
      <EmXVezesETaxaDeJuros {...{ loanTerm, installmentAmount, monthlyInterestRate, icon }} />
      {loanAmount ? (
        <LoanTotals {...{ loanAmount, loanTerm, installmentAmount }} />
      ) : (
        <ParcelasETotalAPagar {...{ loanTerm, installmentAmount }} />
      )}
      <Link
        role="button"
        type="DARK"
        icon="Documento"
        text="Ver detalhes da proposta"
        onPress={() => {
          amplitudeEventRefiClicouParaVerDetalhesDaProposta({ sourceScreen: 'Tela de detalhes da cotação' });
          onShowDetails();
        }}
      />
      <Separator />
      <CondicoesDeProposta />
    </Box>
  );
};

type PartnerDrawerProps = {
  isVisible: boolean;
  handleCloseDrawer: () => void;
  partner: Partner;
  logo: IconName;
  logoHeight: number;
  children: ReactNode;
};

/** Explains who a lender is. */
export const PartnerDrawer = ({ partner, logo, logoHeight, children, ...drawer }: PartnerDrawerProps) => (
  <Drawer {...drawer} aria-label={lenderNames[partner]}>
    <Box alignItems="center" style={{ gap: 16 }}>
      <Icons icon={logo} width={120} height={logoHeight} />
      <Typography type="subtitle2" role="heading" align="center">
        {lenderNames[partner]}
      </Typography>
      {children}
    </Box>
    <Button contained text="Fechar" onPress={drawer.handleCloseDrawer} my="16px" />
  </Drawer>
);
