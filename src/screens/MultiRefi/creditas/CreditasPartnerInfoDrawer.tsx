/*
 * Fills the partner drawer with the title and paragraphs of `ABOUT_CREDITAS`. The parent owns the
 * open state, and closing only asks it to change by calling `setIsOpen(false)`. Each paragraph is
 * its own React key, so no two may be equal.
 */
import { ABOUT_CREDITAS } from '@/components/loans/creditasNotices';
import { PartnerDrawer } from '@/components/loans/PickedOffer';
import { Typography } from '@/design-system';
import { TypographyEnhanced } from '@/design-system/TypographyEnhanced';

type CreditasPartnerInfoDrawerProps = { isOpen: boolean; setIsOpen: (isOpen: boolean) => void };

/** Explains who Creditas is. */
export const CreditasPartnerInfoDrawer = ({ isOpen, setIsOpen }: CreditasPartnerInfoDrawerProps) => (
  <PartnerDrawer
    isVisible={isOpen}
    handleCloseDrawer={() => setIsOpen(false)}
    partner="CREDITAS"
    logo="CreditasLogo"
    logoHeight={40}
  >
    <Typography type="body2" weight={700} align="center">
      {ABOUT_CREDITAS.title}
    </Typography>
    {ABOUT_CREDITAS.texts.map((text) => (
      <TypographyEnhanced key={text} type="body2" align="center">
        {text}
      </TypographyEnhanced>
    ))}
  </PartnerDrawer>
);
