import { useState } from 'react';

import { ModalBody } from '@/components/modals/ModalBody';
import { ModalPop } from '@/components/modals/ModalPop';
import { Button, CheckBox, Row, Typography } from '@/design-system';
import { ModalLayer } from '@/design-system/ModalLayer';

import { type LegalDocument, legalDocuments } from './legalDocuments';
import { TermsAndConditions } from './TermsAndConditions';

type AcceptableTermsProps = { isAccepted: boolean; onToggleAccept: () => void };

/** The checkbox to accept the terms, with links to read them. */
export const AcceptableTerms = ({ isAccepted, onToggleAccept }: AcceptableTermsProps) => {
  const [open, setOpen] = useState<LegalDocument>();
  const linkTo = (content: LegalDocument) => (
    <Typography type="button" color="brand_primary_darkest" role="link" onPress={() => setOpen(content)}>
      {legalDocuments[content].title}
    </Typography>
  );

  return (
    <Row w="100%" alignItems="center">
      <CheckBox
        aria-label="Li e concordo com os Termos de Uso e a Política de Privacidade do Tarvio"
        isChecked={isAccepted}
        onPress={onToggleAccept}
      />
      <Typography type="button" color="neutral_dark" flexShrink={1} mx="8px">
        {'Li e concordo com os '}
        {linkTo('termsOfUse')}
        {' e a '}
        {linkTo('policyPrivacy')}
        {' do Tarvio'}
      </Typography>
      {open && (
        <ModalLayer transparent aria-label={legalDocuments[open].title}>
          <ModalBody>
            <ModalPop
              noIcon
              title={legalDocuments[open].title}
              links={<TermsAndConditions content={open} />}
              firstButton={<Button contained text="Fechar" onPress={() => setOpen(undefined)} />}
            />
          </ModalBody>
        </ModalLayer>
      )}
    </Row>
  );
};
