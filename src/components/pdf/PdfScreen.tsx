import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ScreenMessage } from '@/components/feedback/ScreenMessage';
import { Box, colors, type IconName, Link, Row, SubpageHeader } from '@/design-system';
import { useGoBack } from '@/design-system/useGoBack';
import type { PdfParams } from '@/navigation/routes';

import { PdfView } from './PdfView';
import { shareDocument } from './shareDocument';

export type PdfScreenProps = PdfParams & {
  /** More actions for the document. */
  actions?: { text: string; icon: IconName; onPress: () => void }[];
  /** Shown below the document. */
  children?: ReactNode;
};

/** The app's only screen for PDFs. Every feature shows its documents here. */
export const PdfScreen = ({ source, title = 'Documento', shareAs, actions, children }: PdfScreenProps) => {
  const insets = useSafeAreaInsets();
  const goBack = useGoBack();
  if (!source) return <NoDocument onPress={goBack} />;

  const share = () => void shareDocument(source, shareAs!);
  const offered = [
    ...(shareAs ? [{ text: 'Compartilhar', icon: 'Compartilhar' as const, onPress: share }] : []),
    ...(actions ?? []),
  ];
  return (
    <Box flex={1} bg={colors.neutral_white} pt={insets.top} pb={insets.bottom}>
      <SubpageHeader title={title} leftIcon="Fechar" hasLargeTitle ml="0px" pb="8px" />
      {offered.length > 0 && (
        <Row justifyContent="space-evenly" flexWrap="wrap" px="16px" pb="16px" style={{ gap: 16 }}>
          {offered.map((action) => (
            <Link key={action.text} type="DARK" {...action} />
          ))}
        </Row>
      )}
      <PdfView source={source} maxZoom={10} style={styles.document} />
      {children}
    </Box>
  );
};

const NoDocument = ({ onPress }: { onPress: () => void }) => (
  <ScreenMessage
    title="Este documento não está mais aberto"
    text="Volte e abra o documento de novo."
    action="Voltar"
    onPress={onPress}
  />
);

const styles = StyleSheet.create({ document: { flex: 1, backgroundColor: colors.neutral_lightest } });
