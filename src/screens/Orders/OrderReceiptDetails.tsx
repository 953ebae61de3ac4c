/*
 * Shows one receipt from the route's parameters. useReceiptPdf turns the link into a Base64 data
 * URI, and the preview, the full page and sharing wait for that URI, while the download opens the
 * link itself and doesn't depend on the preview. A failed preview and a failed download send the
 * same analytics event, and sharing gets the same function for its failures.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { sendEventAndBraze } from '@/analytics/analytics';
import { InlineError } from '@/components/feedback/InlineError';
import { Loading } from '@/components/feedback/Loading';
import { TryAgain } from '@/components/feedback/TryAgain';
import { PdfView } from '@/components/pdf/PdfView';
import { shareDocument } from '@/components/pdf/shareDocument';
import { showToast } from '@/components/toast/showToast';
import { Box, colors, Link, Row, SimpleHeader, Typography } from '@/design-system';
import { convertPdfLinkToBase64 } from '@/platform/convertPdfLinkToBase64';
import { reportError } from '@/platform/crashReporter';
import { openAddress } from '@/platform/openAddress';
import { dateTimeFormatter } from '@/utils/dates';

import type { OrdersHubParams } from './hub';

/** One receipt, to read, share and save. */
export const OrderReceiptDetails = () => {
  const insets = useSafeAreaInsets();
  const navigation = useNavigation();
  // If the page is opened without parameters, each field is undefined and the page still draws.
  const { title, date, orderId, link } =
    useRoute<RouteProp<OrdersHubParams, 'OrderReceiptDetails'>>().params?.orderReceipt ?? {};
  const { data: uri, isError, refetch } = useReceiptPdf(link);
  const tellFailure = () => sendEventAndBraze('COMPROVANTES_STATUS_ERRO_AO_ABRIR_COMPROVANTE', { ORDER_ID: orderId });
  // The effect event reads the current orderId without making it a dependency, so the effect runs
  // when isError changes and not because of a new tellFailure on each render.
  const tellMissing = useEffectEvent(tellFailure);
  useEffect(() => {
    if (isError) tellMissing();
  }, [isError]);

  const name = `comprovante-${orderId}`;
  const expand = () => navigation.navigate('ExpandPdf', { source: uri, title: 'Comprovante', shareAs: name });
  // The assertion holds because the share link is disabled until uri exists.
  const share = () => shareDocument(uri!, name, tellFailure);
  const download = () =>
    openAddress(link ?? '').catch((error) => {
      // The error is caught here, so the person gets a toast instead of a tap that seems to do
      // nothing.
      reportError('Erro ao abrir um comprovante', error);
      showToast('error', 'Não conseguimos abrir o comprovante. Tente de novo.');
      tellFailure();
    });

  // The preview box grows into the space left, but never gets lower than LOWEST_PREVIEW. On an
  // error, a receipt with a link offers another try, and one without a link says that it isn't
  // available yet, since there is nothing to load again.
  return (
    <Box flex={1} pt={insets.top} bg={colors.neutral_white}>
      <SimpleHeader title="Comprovantes" />
      <ScrollView contentContainerStyle={styles.page}>
        <Box px="16px" pb="16px" style={{ gap: 8 }}>
          <Row justifyContent="space-between" flexWrap="wrap" style={{ columnGap: 16 }}>
            <Typography type="button" role="heading" flexShrink={1}>
              {title}
            </Typography>
            <Typography type="body2">{date ? dateTimeFormatter(date, 'dd/MM/yyyy') : ''}</Typography>
          </Row>
          <Typography type="body2">{`Nº do Pedido: ${orderId ?? '-'}`}</Typography>
          <Row justifyContent="space-between" flexWrap="wrap" mt="8px" style={{ gap: 16 }}>
            <Link role="button" type="DARK" text="Compartilhar" icon="Compartilhar" disabled={!uri} onPress={share} />
            <Link type="DARK" text="Baixar documento" icon="Download" disabled={!link} onPress={download} />
          </Row>
        </Box>
        <Box flexGrow={1} minHeight={LOWEST_PREVIEW} p="16px" bg={colors.neutral_lightest}>
          {uri && <PdfView singlePage source={uri} onPress={expand} style={styles.fill} />}
          {isError && (link ? <TryAgain text={FAILED} onPress={refetch} /> : <InlineError text={NOT_YET} />)}
          {!uri && !isError && <Loading label="Carregando o comprovante" />}
        </Box>
        {uri && (
          <Box alignItems="center" pt="16px" pb={insets.bottom + 16}>
            <Link role="button" type="DARK" text="Ampliar documento" icon="Ampliar" onPress={expand} />
          </Box>
        )}
      </ScrollView>
    </Box>
  );
};

/** Downloads the PDF once. The preview, the full page and the sharing all use it. */
const useReceiptPdf = (link = '') =>
  useQuery({
    queryKey: ['receiptPdf', link],
    retryOnMount: true,
    // Throwing here turns a wrong answer into a query error, which leads to the retry button and
    // the analytics event. The returned URI is cached under the link.
    queryFn: async () => {
      const uri = await convertPdfLinkToBase64(link);
      // Some servers answer with an error page instead of an error status.
      if (!uri.includes(PDF_BEGINS)) throw new Error('O comprovante baixado não é um PDF');
      return uri;
    },
  });

/** "%PDF-" in Base64. */
const PDF_BEGINS = ';base64,JVBERi';

const FAILED = 'Não conseguimos carregar o comprovante. Confira sua conexão e tente de novo.';
const NOT_YET = 'Este comprovante ainda não está disponível. Ele vai aparecer aqui assim que ficar pronto.';

/**
 * Keeps the preview usable when the text above it takes up most of the screen.
 */
const LOWEST_PREVIEW = 200;

const styles = StyleSheet.create({ page: { flexGrow: 1 }, fill: { flex: 1 } });
