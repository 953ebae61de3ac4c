/*
 * Shows one document as a page that fills in as its parts arrive. useCrlvDocument gives a source
 * for the viewer, for sharing and for enlarging, and a url for downloading; the links wait for the
 * one that they need. A remote test picks between two layouts: the usual one has a status tip and
 * a download link, the other an expiry card and a share link. What is said about renewal comes
 * from useNewerCrlv and counts for the current vehicle.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { sendEventAndBraze } from '@/analytics/analytics';
import type { CrlvRecord } from '@/api/crlv/crlvClient';
import { Loading } from '@/components/feedback/Loading';
import { LatePart } from '@/components/layout/LatePart';
import { PdfView } from '@/components/pdf/PdfView';
import { shareDocument } from '@/components/pdf/shareDocument';
import { askForReview } from '@/components/review/AskForReview';
import { showToast } from '@/components/toast/showToast';
import { Box, colors, Link, Row, ShapeIcon, Tip, Typography } from '@/design-system';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { useCrlvDocument } from '@/hooks/crlv/useCrlvDocument';
import { useCrlvs } from '@/hooks/crlv/useCrlvs';
import { useTarvioServices } from '@/hooks/services/useTarvioServices';
import { reportError } from '@/platform/crashReporter';
import { openAddress } from '@/platform/openAddress';

import { isReplaced } from './crlvEntries';
import { DeleteCrlv } from './DeleteCrlv';
import { TryAgain } from './TryAgain';
import { useNewerCrlv } from './useNewerCrlv';

/**
 * isCurrent is true if the document's plate is that of the current vehicle. useNewerCrlv looks at
 * that vehicle alone, so its answer mustn't be applied to a document of another plate.
 */
type PdfCrlvProps = { crlv: CrlvRecord; isCurrent: boolean };

/** One document, with its actions. */
export const PdfCrlv = ({ crlv, isCurrent }: PdfCrlvProps) => {
  const navigation = useNavigation();
  const { source, url, isError, refetch } = useCrlvDocument(crlv, { useCase: 'PDF_CRLV' });
  // Any value other than 'test', a missing one included, gives the usual layout.
  const isTest = useTestABConfig().testABNewCrlvCard === 'test';
  const [isDeleting, setDeleting] = useState(false);
  // The effect does nothing at first for a valid document: it returns the request as its cleanup.
  // The request therefore comes when the document leaves the screen or its status changes.
  // SelectedCrlv keys this component by document, so choosing another one sets it off too.
  useReviewAfter(crlv);

  const enlarge = () => navigation.navigate('CrlvExpandScreen', { source, title: `CRLV Digital ${crlv.year}` });
  // Relies on url being there, which is why the link's LatePart takes isSeen from url and not from
  // source.
  const download = () => {
    sendEventAndBraze('BAIXOU_O_CRLV');
    openAddress(url!).catch((error) => {
      reportError('Erro ao baixar o documento do veículo', error);
      showToast('error', 'Não conseguimos baixar o documento. Tente de novo.');
    });
  };
  // Needs source, as its link does. The plate is in the name here, while the enlarged view's title
  // has just the year.
  const share = () => {
    sendEventAndBraze('CRLV_CLICOU_COMPARTILHAR_O_DOCUMENTO');
    void shareDocument(source!, `CRLV ${crlv.plate} ${crlv.year}`);
  };

  return (
    <Box mt="24px">
      {!isTest && <StatusTip crlv={crlv} isCurrent={isCurrent} />}
      <Row flexWrap="wrap" my="16px" style={styles.links}>
        {isTest ? (
          <LatePart isSeen={Boolean(source)}>
            <Link type="DARK" text="Compartilhar" icon="Compartilhar" onPress={share} />
          </LatePart>
        ) : (
          <LatePart isSeen={Boolean(url)}>
            <Link type="DARK" text="Baixar documento" icon="Download" onPress={download} />
          </LatePart>
        )}
        <Box ml="auto">
          <LatePart isSeen={Boolean(source)}>
            <Link type="DARK" text="Excluir documento" icon="Lixo" onPress={() => setDeleting(true)} />
          </LatePart>
        </Box>
      </Row>
      {isTest && <ExpiryCard crlv={crlv} isCurrent={isCurrent} />}
      {source ? (
        <PdfView singlePage source={source} maxZoom={1} onPress={enlarge} style={styles.page} />
      ) : (
        <Box justifyContent="center" px="16px" style={styles.page}>
          {isError ? (
            <TryAgain text="Não conseguimos carregar este documento." onPress={() => void refetch()} />
          ) : (
            <Loading label="Carregando o documento" />
          )}
        </Box>
      )}
      <LatePart isSeen={Boolean(source)}>
        <Row justifyContent="center" mt="16px">
          <Link type="DARK" text="Ampliar documento" icon="Ampliar" onPress={enlarge} />
        </Row>
      </LatePart>
      <DeleteCrlv crlv={crlv} isVisible={isDeleting} close={() => setDeleting(false)} />
    </Box>
  );
};

/** After looking at a valid document, the person may like the app. So it asks for a review. */
const useReviewAfter = ({ status }: CrlvRecord) =>
  useEffect(() => (status === 'UP_TO_DATE' ? () => askForReview('CRLV') : undefined), [status]);

/** Whether there is a newer document is known only later. What the tip says about it keeps its room above the document. */
const StatusTip = ({ crlv, isCurrent }: PdfCrlvProps) => {
  // An overdue document of the current vehicle first shows that it is expired. Once the services
  // have loaded and say that no CRLV is available, the tip about that takes its place. With a
  // valid document, nothing stands there until a newer one is offered. A document of another plate
  // gets the expired tip or nothing.
  const services = useTarvioServices();
  const { isOffered } = useNewerCrlv();
  const isOverdue = crlv.status === 'HAS_OVERDUE';
  const expired = isOverdue && <Tip type="ERROR" text={`Seu CRLV ${crlv.year} está vencido`} />;
  return (
    <Box alignItems="center">
      {isCurrent ? (
        <LatePart
          isSeen={isOverdue ? services.isSuccess && !services.data.isCrlvAvailable : isOffered}
          instead={<Box alignItems="center">{expired}</Box>}
        >
          {isOverdue ? (
            <Tip type="ERROR" text="Não é possível realizar a emissão do CRLV Digital." />
          ) : (
            <Tip type="SUCCESS" text="Você já pode atualizar o seu documento" />
          )}
        </LatePart>
      ) : (
        expired
      )}
    </Box>
  );
};

const ExpiryCard = ({ crlv, isCurrent }: PdfCrlvProps) => {
  // These hooks stand above the early return because React needs the same hooks in the same order
  // at each render.
  const { isOffered, lastLicensePaid } = useNewerCrlv();
  const { data: crlvs } = useCrlvs();
  if (crlv.status !== 'HAS_OVERDUE') return null;
  // An overdue 2024 document with a 2025 one for the same plate gets the title alone. Without a
  // newer one it starts with RENEWAL, and changes to the offer if the vehicle is current and
  // isOffered is true. With lastLicensePaid at 2025, the offer speaks of 2025; without a value it
  // falls back to the document's own year.
  return (
    <Row
      p="16px"
      mb="16px"
      borderRadius="16px"
      bg={colors.neutral_white}
      borderWidth={1}
      borderColor={colors.neutral_light}
      alignItems="center"
    >
      <ShapeIcon
        icon="Alerta"
        width={32}
        height={32}
        background={colors.status_alert_light}
        iconColor={colors.status_alert}
      />
      <Box ml="16px" flex={1}>
        <Typography weight={700}>Documento {crlv.year} expirado</Typography>
        {!isReplaced(crlv, crlvs) && (
          <LatePart isSeen={isCurrent && isOffered} instead={<ExpiryText>{RENEWAL}</ExpiryText>}>
            <ExpiryText>
              {`O seu licenciamento ${lastLicensePaid || crlv.year} está em dia e o documento já está disponível para compra aqui no Tarvio`}
            </ExpiryText>
          </LatePart>
        )}
      </Box>
    </Row>
  );
};

const ExpiryText = ({ children }: { children: string }) => (
  <Typography type="caption" color="neutral_dark">
    {children}
  </Typography>
);

const RENEWAL = 'Para ter o CRLV mais recente é necessário fazer a atualização aqui no app';

/**
 * The viewer and the box for loading or failure share the page style, so both take the same room.
 * At a width of 360 the height is about 509.
 */
const styles = StyleSheet.create({
  links: { gap: 16 },
  // The proportions of a page.
  page: { width: '100%', aspectRatio: 210 / 297, backgroundColor: colors.neutral_white },
});
