import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { sendEvent } from '@/analytics/analytics';
import { TopBar } from '@/components/bars/TopBar';
import { OwnLicense } from '@/components/driversLicense/OwnLicense';
import { Box, colors, type IconName, Icons, Row, Typography } from '@/design-system';
import { useDriverLicense } from '@/hooks/driversLicense/useDriverLicense';
import { useParams } from '@/hooks/navigation/useParams';

/** Explains the licence's category or its observation codes. */
export const ContentDescription = () => {
  const { type } = useParams<'ContentDescription'>();
  const content = type && CONTENTS[type];

  useEffect(() => {
    if (content) sendEvent(content.event);
  }, [content]);

  return (
    <Box flex={1} bg={colors.neutral_white}>
      <TopBar title={content?.title ?? ''} />
      {content && (
        <OwnLicense>
          <ScrollView bounces={false} contentContainerStyle={styles.content}>
            <content.Text />
          </ScrollView>
        </OwnLicense>
      )}
    </Box>
  );
};

const Category = () => {
  const { label, icons = [], description } = useDriverLicense().data.category ?? {};
  return (
    <>
      <Typography type="subtitle1" role="heading">{`Categoria ${label ?? '--'}`}</Typography>
      <Row my="24px" flexWrap="wrap">
        {icons.map((icon) => (
          <Box key={icon} p="12px" mr="8px" bg={colors.brand_primary_lightest} borderRadius="8px">
            <Icons icon={icon as IconName} fill={colors.brand_primary_darkest} width={32} height={32} />
          </Box>
        ))}
      </Row>
      <Typography>{description}</Typography>
    </>
  );
};

const Observations = () =>
  useDriverLicense().data.observations?.map(({ label, description }, index) => (
    <Box key={index} mb="24px">
      <Typography type="subtitle2" role="heading">{`Código ${label ?? ''}`}</Typography>
      <Typography mt="8px">{description}</Typography>
    </Box>
  ));

const CONTENTS = {
  CATEGORY: { title: 'Categoria da CNH', event: 'VISUALIZOU_A_TELA_DE_DETALHE_DE_CATEGORIA', Text: Category },
  OBS: { title: 'Observações da CNH', event: 'VISUALIZOU_A_TELA_DE_DETALHE_DE_OBS', Text: Observations },
} as const;

const styles = StyleSheet.create({ content: { padding: 24 } });
