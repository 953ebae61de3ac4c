/*
 * Shows one entry to the person's documents, with a warning if some have expired. The press
 * handler is a hook of its own because VehicleCrlv opens the same viewer.
 */
import { useNavigation } from '@react-navigation/native';

import { sendEventAndBraze } from '@/analytics/analytics';
import { Box, Separator, Tip } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { useCrlvs } from '@/hooks/crlv/useCrlvs';

import { CrlvCardFrame, CrlvCardTitle } from './CrlvCardPieces';

/** Opens the person's digital vehicle documents. It shows how many of them have expired. */
export const CrlvsCard = () => {
  const open = useOpenDocuments();
  const { data: crlvs } = useCrlvs();
  const { testABNewCrlvCard } = useTestABConfig();
  // The group 'test' doesn't get this card, even with documents.
  if (crlvs.length === 0 || testABNewCrlvCard === 'test') return null;

  const expired = crlvs.filter(({ status }) => status === 'HAS_OVERDUE').length;
  // Ends both words of the Portuguese text: 1 gives "1 documento vencido", 2 gives "2 documentos
  // vencidos".
  const s = expired > 1 ? 's' : '';
  return (
    <TouchArea role="link" onPress={open} style={{ marginBottom: 24 }}>
      <CrlvCardFrame pb={expired > 0 ? '16px' : '8px'}>
        <CrlvCardTitle title="Meu Documento do Veículo" leadsOn />
        {expired > 0 && (
          <>
            <Separator />
            <Box mt="12px">
              <Tip type="ERROR" text={`Você possui ${expired} documento${s} vencido${s}`} />
            </Box>
          </>
        )}
      </CrlvCardFrame>
    </TouchArea>
  );
};

/**
 * Call it while rendering, since it uses a hook. The function it returns is the one for onPress.
 */
export const useOpenDocuments = () => {
  const navigation = useNavigation();
  return () => {
    sendEventAndBraze('CLICOU_VER_DOCUMENTO');
    navigation.navigate('CrlvDocumentsViewer');
  };
};
