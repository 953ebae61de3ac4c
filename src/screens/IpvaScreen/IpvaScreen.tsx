import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ErrorComponent } from '@/components/debits/DebitsErrors';
import { Loading } from '@/components/feedback/Loading';
import { Box, colors, SubpageHeader } from '@/design-system';
import { useDebits } from '@/hooks/debits/useDebits';
import { useIpvaStateConfig } from '@/hooks/ipva/useIpvaStateConfig';
import { useParams } from '@/hooks/navigation/useParams';

import { IpvaOffer } from './IpvaOffer';

/** Offers to pay the year's IPVA in the app. If the state has no such offer, the page stays empty. */
export const IpvaScreen = () => {
  const insets = useSafeAreaInsets();
  const params = useParams<'IpvaScreen'>();
  const debits = useDebits();
  const { isEnableForState, fullDialogEnabled } = useIpvaStateConfig();

  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <Box px="16px" pt={insets.top} pb={insets.bottom + 24} flex={1}>
        <SubpageHeader theme="secondary" leftIcon="Fechar" title="Pague no Tarvio" />
        {debits.isError ? (
          <Box p="24px" borderRadius="8px" bg={colors.neutral_white}>
            <ErrorComponent error={debits.error} onRetry={debits.refetch} />
          </Box>
        ) : debits.isLoading ? (
          <Loading label="Carregando o IPVA" />
        ) : isEnableForState && fullDialogEnabled ? (
          <IpvaOffer {...params} />
        ) : null}
      </Box>
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.brand_secondary },
  content: { flexGrow: 1 },
});
