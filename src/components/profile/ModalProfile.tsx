import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Box, colors } from '@/design-system';
import { ModalLayer } from '@/design-system/ModalLayer';

import { CloseButton } from '../bars/CloseButton';
import { WhiteNav } from '../bars/WhiteNav';
import type { LegalDocument } from '../terms/legalDocuments';
import { TermsAndConditions } from '../terms/TermsAndConditions';
import { EditProfileForm, type ProfileField } from './EditProfileForm';

/** The dialog's content for each title. */
const CONTENTS = {
  'Alterar Nome': { field: 'name' },
  'Alterar E-mail': { field: 'email' },
  'POLÍTICA DE PRIVACIDADE': { document: 'policyPrivacy' },
  'TERMOS E CONDIÇÕES': { document: 'termsOfUse' },
  'TERMO DE CONSENTIMENTO': { document: 'sharingTerm' },
} satisfies Record<string, { field: ProfileField } | { document: LegalDocument }>;

export type ModalProfileTitle = keyof typeof CONTENTS;

type ModalProfileProps = { modalTitle: ModalProfileTitle; onClose: () => void };

/** Covers the screen to change the name or the e-mail, or to read one of the legal texts. */
export const ModalProfile = ({ modalTitle, onClose }: ModalProfileProps) => {
  const insets = useSafeAreaInsets();
  const content = CONTENTS[modalTitle];

  return (
    <ModalLayer aria-label={modalTitle} onClose={onClose}>
      <Box flex={1} bg={colors.neutral_white} px="20px" pt={insets.top + 10} pb={insets.bottom + 24}>
        <WhiteNav middleShare={4} middleContent={modalTitle} rightContent={<CloseButton onPress={onClose} />} />
        {'document' in content ? (
          <TermsAndConditions content={content.document} />
        ) : (
          <EditProfileForm field={content.field} onSaved={onClose} />
        )}
      </Box>
    </ModalLayer>
  );
};
