import { openOutside } from '@/components/help/openOutside';
import { privacyPolicyUrl } from '@/config/outsideLinks';
import { Box, CheckBox, colors, Link, Row, Typography } from '@/design-system';

/** The text that a person accepts when they ask for a loan. */
export const sharingText = (purpose: string) =>
  `Estou de acordo que todas as informações inseridas por mim neste questionário sejam compartilhadas com parceiros do Tarvio para fins de ${purpose}.`;

type SharingConsentProps = { text: string; hasAgreed: boolean; onToggle: () => void };

/** Without this consent, the app sends nothing to the partners. */
export const SharingConsent = ({ text, hasAgreed, onToggle }: SharingConsentProps) => (
  <Row mt="24px" p="16px" borderRadius="8px" bg={colors.neutral_lightest} style={{ gap: 16 }}>
    <CheckBox aria-label={text} isChecked={hasAgreed} onPress={onToggle} />
    <Box flex={1}>
      {/* The tick and the link say it. */}
      <Typography aria-hidden type="caption">
        {text} Para maiores informações acesse a
      </Typography>
      <Box alignItems="flex-start">
        <Link
          text="política de privacidade."
          aria-label="Para maiores informações acesse a política de privacidade."
          type="DARK"
          onPress={() => openOutside(privacyPolicyUrl)}
        />
      </Box>
    </Box>
  </Row>
);
