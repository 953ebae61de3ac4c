import { Pressable, StyleSheet } from 'react-native';

import { appConfig } from '@/config/appConfig';
import { Box, colors, Icons, Row, Typography } from '@/design-system';
import { openAddress } from '@/platform/openAddress';

type AcceptableTermsProps = { accepted: boolean; onChange: (accepted: boolean) => void };

export const AcceptableTerms = ({ accepted, onChange }: AcceptableTermsProps) => (
  <Row alignItems="center" mt="24px">
    <Pressable
      role="checkbox"
      aria-label="Li e concordo com os Termos de Uso e a Política de Privacidade do Tarvio"
      aria-checked={accepted}
      onPress={() => onChange(!accepted)}
      style={styles.touchArea}
    >
      <Box
        w={24}
        h={24}
        borderWidth={2}
        borderRadius={4}
        borderColor={accepted ? colors.brand_primary_dark : colors.neutral_dark}
        bg={accepted ? colors.brand_primary_dark : colors.neutral_white}
      >
        {accepted && <Icons icon="Check" fill={colors.neutral_white} width={20} height={20} />}
      </Box>
    </Pressable>
    <Typography type="body2" flexShrink={1}>
      {'Li e concordo com os '}
      <Document name="Termos de Uso" file="termos-de-uso" />
      {' e a '}
      <Document name="Política de Privacidade" file="politica-de-privacidade" />
      {' do Tarvio'}
    </Typography>
  </Row>
);

const Document = ({ name, file }: { name: string; file: string }) => (
  <Typography
    type="body2"
    weight={700}
    color="brand_primary_darkest"
    role="link"
    onPress={() => openAddress(`${appConfig.cdnUrl}docs/${file}.pdf`)}
  >
    {name}
  </Typography>
);

const styles = StyleSheet.create({
  touchArea: { width: 44, height: 44, justifyContent: 'center' },
});
