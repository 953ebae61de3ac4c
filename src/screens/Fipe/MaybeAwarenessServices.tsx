import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';

import { sendEvent } from '@/analytics/analytics';
import { clicouNoBotaoRefinanciamento } from '@/analytics/funnels/loans';
import { RemotePicture } from '@/components/media/RemotePicture';
import { Box, colors, Icons, Row, Separator, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import { TypographyEnhanced } from '@/design-system/TypographyEnhanced';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { useEligibilityInsurance, useShouldShowInsurance } from '@/hooks/insurance/useShouldShowInsurance';
import { useEligibilityRefi } from '@/hooks/loans/useRefi';
import { useNavigationMultiRefi } from '@/hooks/loans/useSimulation';
import { formatAmount } from '@/utils/money';
import { getLoanAmount } from '@/utils/offers';

type Entry = { eligible?: boolean; visible?: boolean };

const isOffered = (entry?: Entry | null) => Boolean(entry?.eligible && entry.visible);

type AwarenessServicesProps = { currentValue?: string; customHeaderIcon?: boolean };

/** Recommends services that depend on the vehicle's price: a loan secured by it, or an insurance for it. */
export const MaybeAwarenessServices = ({ currentValue, customHeaderIcon }: AwarenessServicesProps) => {
  const insurers = useEligibilityInsurance().data?.partners;
  const lenders = useEligibilityRefi().data?.partners;
  const hasInsurance = isOffered(insurers?.SUHAICAR) || isOffered(insurers?.SUHAI);
  const hasLoan = isOffered(lenders?.CREDITAS);
  if (!currentValue || (!hasInsurance && !hasLoan)) return null;

  const areBoth = hasInsurance && hasLoan;
  const minWidth = areBoth ? 300 : undefined;
  const cards = (
    <>
      {hasLoan && <FipeMultiRefiOfferCard fipeValue={currentValue} minWidth={minWidth} />}
      {hasInsurance && <TarvioSegurosAwarenessFIPECard minWidth={minWidth} />}
    </>
  );
  return (
    <Box style={{ gap: 16 }}>
      <Separator />
      <Row pl="24px" alignItems="center">
        <Icons icon={customHeaderIcon ? 'Loja' : 'Dinheiro'} fill={colors.neutral_darkest} />
        <Typography type="subtitle2" role="heading" ml="8px">
          Recomendado para você
        </Typography>
      </Row>
      {areBoth ? (
        <ScrollView horizontal tabIndex={0} showsHorizontalScrollIndicator={false} contentContainerStyle={styles.cards}>
          {cards}
        </ScrollView>
      ) : (
        <Box px="24px">{cards}</Box>
      )}
    </Box>
  );
};

/** Cards side by side keep their width. A single card fills the screen's width. */
type CardProps = { minWidth?: number };

const FipeMultiRefiOfferCard = ({ fipeValue, minWidth }: CardProps & { fipeValue: string }) => {
  const openLoan = useNavigationMultiRefi();
  const lenders = useEligibilityRefi().data?.partners ?? {};
  const { feature_flag_multi_refi: isMultiRefi } = useTestABConfig();
  const amount = getLoanAmount(fipeValue);

  const press = () => {
    clicouNoBotaoRefinanciamento({
      LOCAL_DO_CARD: 'Fipe',
      PARCEIRO: Object.entries(lenders)
        .flatMap(([name, entry]) => (isOffered(entry) ? name : []))
        .join(','),
      HABILITADO_VALOR_FIPE: true,
      RETORNANTE_SIMULACAO: false,
      RETORNANTE_PROPOSTA_EXPIRADA: false,
      JORNADA_UNICA: String(Boolean(isMultiRefi)),
    });
    openLoan();
  };

  return (
    <TouchArea role="link" onPress={press} style={[styles.card, { minWidth, backgroundColor: colors.brand_secondary }]}>
      <View style={styles.right}>
        <RemotePicture path="img/FipeCreditasCardBG.png" width={160} height={130} />
      </View>
      <Box w="58%" px="16px">
        <Typography type="body2">Empréstimo de até</Typography>
        <Typography type="subtitle2" weight={700} my="4px">
          {formatAmount(amount)}
        </Typography>
        <TypographyEnhanced type="caption" color="neutral_dark">
          {lenders.CREDITAS?.ctaTexts?.fipeCard}
        </TypographyEnhanced>
      </Box>
    </TouchArea>
  );
};

const TarvioSegurosAwarenessFIPECard = ({ minWidth }: CardProps) => {
  const navigation = useNavigation();
  const { currentInsurance } = useShouldShowInsurance();
  const isMotorcycle = currentInsurance?.metaProperty === 'Suhai';

  const press = () => {
    sendEvent('CLICOU_PARA_COTAR_SEGURO', {
      LOCAL_DO_CARD: 'FIPE',
      REDIRECIONAMENTO: currentInsurance?.property,
      STATUS: 'nova cotação',
      TIPO_VEICULO: isMotorcycle ? 'motocicleta' : 'carro',
    });
    navigation.navigate('MultiInsuranceStackScreen', { screen: 'MultiInsuranceValueProposition' });
  };

  return (
    <TouchArea
      role="link"
      onPress={press}
      style={[styles.card, { minWidth, backgroundColor: colors.brand_primary_light }]}
    >
      <View style={styles.left}>
        <RemotePicture path="img/suhai-fipecard-left.png" width={70} height={130} />
      </View>
      <View style={styles.right}>
        <RemotePicture
          path={`img/suhai-fipecard-${isMotorcycle ? 'moto' : 'car'}-right.png`}
          width={120}
          height={130}
        />
      </View>
      <Box ml={64} mr={96} p="8px" borderRadius="8px" bg={colors.neutral_white}>
        <Typography type="caption" weight={700} align="center">
          Proteção para todos os modelos e bolsos!
        </Typography>
      </Box>
    </TouchArea>
  );
};

const styles = StyleSheet.create({
  cards: { paddingHorizontal: 24, gap: 16 },
  card: { minHeight: 130, borderRadius: 8, overflow: 'hidden', justifyContent: 'center' },
  left: { position: 'absolute', left: 0, bottom: 0 },
  right: { position: 'absolute', right: 0, bottom: 0 },
});
