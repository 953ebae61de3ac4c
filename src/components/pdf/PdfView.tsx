import { useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { Loading } from '@/components/feedback/Loading';
import { Box, Button, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import { reportError } from '@/platform/crashReporter';
import { PdfPages, type PdfPagesProps } from '@/platform/pdf/PdfPages';

type PdfViewProps = Omit<ViewProps, 'children'> &
  Pick<PdfPagesProps, 'source' | 'isFresh' | 'singlePage'> & {
    /** The largest zoom, as a multiple of the page's fitted size. */
    maxZoom?: number;
    onError?: () => void;
    /**
     * Makes it a preview. The pages then don't move, and a press anywhere on them calls this. For a keyboard, a link beside
     * it does the same.
     */
    onPress?: () => void;
  };

/** The app's view of a PDF. Its style sets the size. */
export const PdfView = ({
  source,
  isFresh,
  singlePage,
  maxZoom = 6,
  onError,
  onPress,
  style,
  ...view
}: PdfViewProps) => (
  <View {...view} style={[styles.view, style]}>
    <Document key={source} {...{ source, isFresh, singlePage, maxZoom, onError, onPress }} />
  </View>
);

type DocumentProps = Omit<PdfPagesProps, 'onReady' | 'onError'> & Pick<PdfViewProps, 'onError' | 'onPress'>;

const Document = ({ onError, onPress, ...document }: DocumentProps) => {
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');

  const fail = (error?: unknown) => {
    reportError('Erro ao abrir um documento', error);
    setState('failed');
    onError?.();
  };

  if (state === 'failed') return <Failed onRetry={() => setState('loading')} />;
  const pages = <PdfPages {...document} onReady={() => setState('shown')} onError={fail} />;
  return (
    <>
      {onPress ? (
        <TouchArea
          withFeedback
          role="none"
          accessible={false}
          tabIndex={-1}
          testID="preview"
          onPress={onPress}
          style={styles.fill}
        >
          <View pointerEvents="none" style={styles.fill}>
            {pages}
          </View>
        </TouchArea>
      ) : (
        pages
      )}
      {state === 'loading' && (
        <View style={StyleSheet.absoluteFill}>
          <Loading label="Carregando o documento" />
        </View>
      )}
    </>
  );
};

const Failed = ({ onRetry }: { onRetry: () => void }) => (
  <Box role="alert" flex={1} alignItems="center" justifyContent="center" p="16px">
    <Typography align="center" mb="16px">
      Não conseguimos abrir o documento. Confira sua conexão e tente de novo.
    </Typography>
    <Button outlined text="Tentar de novo" onPress={onRetry} />
  </Box>
);

const styles = StyleSheet.create({ view: { overflow: 'hidden' }, fill: { flex: 1 } });
