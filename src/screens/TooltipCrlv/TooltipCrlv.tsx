import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { CloseButton } from '@/components/bars/CloseButton';
import { WhatsappButton } from '@/components/help/WhatsappButton';
import { Box, Row, Typography } from '@/design-system';
import { color } from '@/design-system/legacyPalette';
import { useGoBack } from '@/design-system/useGoBack';
import { useParams } from '@/hooks/navigation/useParams';

/** Explains when and how to show the digital vehicle document. */
export const TooltipCrlv = () => {
  const insets = useSafeAreaInsets();
  const onCloseModal = useGoBack();
  const { offline } = useParams<'TooltipCrlv'>();

  return (
    <ScrollView style={styles.screen} contentContainerStyle={[styles.page, { paddingTop: insets.top + 32 }]}>
      <Row mb="16px" ml="-10px">
        <CloseButton onPress={onCloseModal} />
      </Row>
      <Typography size="24px" weight={700} role="heading" style={styles.title}>
        Como e quando usar o CRLV Digital?
      </Typography>
      {QUESTIONS.map(({ question, answer }) => (
        <Box key={question} mt="20px">
          <Typography weight={700} role="heading" mb="8px">
            {question}
          </Typography>
          <Typography>{answer}</Typography>
        </Box>
      ))}
      {!offline && (
        <Box mt="32px">
          <Typography size="18px" weight={700} align="center" mb="16px">
            Dúvidas?
          </Typography>
          <WhatsappButton
            contained
            text="Tarvio, estou com dúvidas sobre o uso do CRLV Digital. Pode me ajudar?"
            remoteConfigKey="orderUrl"
          />
        </Box>
      )}
    </ScrollView>
  );
};

const QUESTIONS = [
  {
    question: 'O documento verde de papel ainda existe? Agora só vale o digital?',
    answer: `A versão digital tomou o lugar do papel, que deixou de ser obrigatório pelo parágrafo único do artigo 133 do Código de Trânsito Brasileiro.

Em uma blitz, basta mostrar o CRLV Digital.`,
  },
  {
    question: 'Para que serve o QR code do CRLV Digital?',
    answer: `Cada CRLV Digital tem um QR code só seu.

Em uma blitz, o policial lê esse código para conferir se está tudo certo com o veículo.`,
  },
];

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.backgroundGrey },
  page: { paddingHorizontal: 26, paddingBottom: 25 },
  title: { lineHeight: 32 },
});
