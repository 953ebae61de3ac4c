import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { CloseButton } from '@/components/bars/CloseButton';
import { getConditionalConfig } from '@/config/cnhHelp';
import { Box, colors, Row, Separator, Typography } from '@/design-system';
import { useHasLittleRoom } from '@/design-system/useAppWidth';
import { useGoBack } from '@/design-system/useGoBack';

import { LicenseHelp } from './LicenseHelp';

/** Explains the rules for points on a licence. */
export const CnhToolTip = () => {
  const { top, bottom } = useSafeAreaInsets();
  const [hasHelp] = useState(getConditionalConfig);
  // In large letters, "autossuspensivas" doesn't fit between the usual margins.
  const side = useHasLittleRoom() ? 16 : 24;

  return (
    <ScrollView
      style={styles.screen}
      contentContainerStyle={{ paddingTop: top + 32, paddingBottom: bottom + 32, paddingHorizontal: side }}
    >
      <Box alignItems="flex-start" ml={16 - side}>
        <CloseButton onPress={useGoBack()} />
      </Box>
      <Typography type="subtitle1" role="heading" mt="16px">
        Novas regras de pontuação da CNH
      </Typography>
      <Typography mt="16px">
        De acordo com as novas regras, a CNH terá novos limites de pontos de acordo com o número de multas gravíssimas
        cometidas.
      </Typography>
      <Typography mt="16px">Veja a tabela com os novos limites:</Typography>
      <Table rows={LIMITS} />
      <Typography type="subtitle2" role="heading" mt="32px">
        Pontos por multa
      </Typography>
      <Typography mt="16px">
        Se você receber uma multa, além do valor dela, tem uma quantidade de pontos que vão para sua CNH:
      </Typography>
      <Table rows={POINTS} />
      <Typography type="subtitle2" role="heading" mt="32px">
        Sobre a validade dos pontos na sua CNH
      </Typography>
      <Typography mt="16px" mb="24px">
        {VALIDITY}
      </Typography>
      <Separator />
      {hasHelp && <LicenseHelp text="Tarvio, tenho dúvidas sobre as novas regras da CNH" sourceScreen="CNH ToolTip" />}
    </ScrollView>
  );
};

const LIMITS = [
  ['Multas gravíssimas em 12 meses', 'Limite'],
  ['Nenhuma', '40 pontos'],
  ['Uma', '30 pontos'],
  ['Duas ou mais', '20 pontos'],
];

const POINTS = [
  ['Gravidade da multa', 'Pontos'],
  ['Leve', '3'],
  ['Média', '4'],
  ['Grave', '5'],
  ['Gravíssima', '7'],
];

const VALIDITY =
  '12 meses é o prazo máximo entre a primeira e a última multa que formam a pontuação da sua CNH.\n\n' +
  'Se você não atingir o limite de pontuação no período de 12 meses, não há qualquer prejuízo ou restrição em sua CNH.\n\n' +
  'A exceção é para as multas autossuspensivas que suspendem a CNH automaticamente.\n\n' +
  'No entanto, o Detran.SP tem até cinco anos para instaurar os processos para aplicação de penalidade.\n\n' +
  'Portanto, recomendamos que confira as datas de suas multas para se certificar que está tudo ok.';

const Table = ({ rows }: { rows: string[][] }) => (
  <Box mt="16px" bg={colors.neutral_white} borderRadius="8px">
    {rows.map(([left, right], index) => (
      <Row
        key={left}
        justifyContent="space-between"
        p="12px"
        bg={index ? undefined : colors.brand_primary_lightest}
        borderRadius="8px"
      >
        <Typography type="body2" weight={index ? 400 : 700} flexShrink={1} mr="16px">
          {left}
        </Typography>
        <Typography type="body2" weight={700}>
          {right}
        </Typography>
      </Row>
    ))}
  </Box>
);

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.neutral_lightest } });
