/*
 * Leads through a few illustrated steps, with a single index as the state behind the text, the
 * picture and the dots. A swipe or "Próximo" moves the index, and its limits keep it inside the
 * list. The button that opens ProgramedPaymentInfos appears at the last step, while "Pular" goes
 * back from any step.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { sendEvent } from '@/analytics/analytics';
import { RemotePicture } from '@/components/media/RemotePicture';
import { Box, Button, colors, Row, SimpleHeader, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import { useGoBack } from '@/design-system/useGoBack';
import { useSwipe } from '@/design-system/useSwipe';

import { useFlowNavigation } from './flow';

/**
 * The order here is the order on the screen. The picture's path is also the key of the step's dot,
 * so each step needs a different one.
 */
const STEPS = [
  {
    text: 'Na tela de acompanhamento do pedido da parcela que você pagou, clique na opção Programe as próximas parcelas',
    picture: 'img/agendarPagamentoProgramado.png',
  },
  {
    text: 'Logo após, escolha como você deseja pagar as próximas parcelas do IPVA',
    picture: 'img/meiosDePagamentoProgramado.png',
  },
  {
    text: 'Seu e-mail cadastrado no Tarvio é onde você vai receber o boleto ou o código Pix para pagamento',
    picture: 'img/formaDeComunicacaoPagamentoProgramado.png',
  },
  {
    text: 'Pronto, agora é só esperar que o Tarvio te avisa antes do vencimento de cada parcela',
    picture: 'img/confirmacaoPagamentoProgramado.png',
  },
] as const;

const LAST = STEPS.length - 1;
/**
 * Below this height the heading and the picture shrink, to leave room for the text and the
 * buttons. The picture takes 28% of the height but at most 200: a height of 600 gives 168, and 740
 * gives 200 instead of 207.2. From 750 on it is 240.
 */
const LOW_WINDOW = 750;

/** Introduces scheduled payments, right after the person has paid the first instalment. */
export const ProgramedPaymentSteps = () => {
  const navigation = useFlowNavigation();
  const insets = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const isLow = height < LOW_WINDOW;
  const [index, setIndex] = useState(0);
  // The updater works on the latest index, so quick presses add up even before a new render. At
  // the last step, 3, the result is min(4, 3), so it stays there.
  const next = () => setIndex((current) => Math.min(current + 1, LAST));
  const swipe = useSwipe(next, () => setIndex((current) => Math.max(current - 1, 0)));
  // Both ways of moving keep the index between 0 and LAST, which is what the non-null assertion
  // relies on.
  const { text, picture } = STEPS[index]!;
  // The empty dependency list ties the event to the opening of the screen. Moving between the
  // steps doesn't send it again.
  useEffect(() => sendEvent('PEDIDO_PROGRAMADO_VISUALIZOU_AGENDAMENTO_DE_PEDIDO'), []);

  return (
    <Box flex={1} pt={insets.top} pb={insets.bottom} bg={colors.brand_primary}>
      <SimpleHeader title="Programar parcelas" leftIcon="Fechar" bg={colors.brand_primary} />
      <View style={styles.content} {...swipe}>
        <ScrollView tabIndex={0} contentContainerStyle={styles.step}>
          <Typography type={isLow ? 'subtitle1' : 'h2'} align="center" role="heading">
            Pagar as próxima parcelas do IPVA com o Tarvio ficou mais fácil!
          </Typography>
          <RemotePicture path={picture} width="100%" height={isLow ? Math.min(200, height * 0.28) : 240} />
          <Typography align="center" aria-live="polite">
            {text}
          </Typography>
        </ScrollView>
      </View>
      {index === LAST && (
        <Box px="24px" pb="8px">
          <Button
            contained
            type="tertiary"
            text="Programar pagamento"
            onPress={() => navigation.navigate('ProgramedPaymentInfos')}
          />
        </Box>
      )}
      <Row alignItems="center" justifyContent="space-between" px="16px" pb="16px">
        <Side text="Pular" onPress={useGoBack()} />
        <Row style={{ gap: 8 }} role="img" aria-label={`Passo ${index + 1} de ${STEPS.length}`}>
          {STEPS.map((step, place) => (
            <View key={step.picture} style={[styles.dot, place === index && styles.current]} />
          ))}
        </Row>
        <Side text={index < LAST ? 'Próximo' : ''} onPress={next} />
      </Row>
    </Box>
  );
};

/**
 * With an empty text it ignores presses but keeps its minimum width. So the dots don't shift when
 * "Próximo" disappears at the last step.
 */
const Side = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <TouchArea onPress={text ? onPress : undefined} style={styles.side}>
    <Typography type="button" align="center">
      {text}
    </Typography>
  </TouchArea>
);

/**
 * The step's flexGrow lets a short text spread over the whole height, while a longer one can still
 * scroll. current comes after dot in the style array, so its width of 24 replaces the 8.
 */
const styles = StyleSheet.create({
  content: { flex: 1 },
  step: { flexGrow: 1, justifyContent: 'space-evenly', paddingHorizontal: 24, paddingVertical: 8, gap: 16 },
  side: { minWidth: 80, minHeight: 44, justifyContent: 'center' },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.neutral_white },
  current: { width: 24, backgroundColor: colors.neutral_darkest },
});
