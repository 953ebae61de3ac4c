import { Box, colors, Row, Separator, spacings, theme, Typography } from '@/design-system';
import { TypographyEnhanced } from '@/design-system/TypographyEnhanced';
import { type TypographyType, TypographyStyles } from '@/design-system/typographyStyles';

import { Sample } from './Section';

export const Foundations = () => (
  <>
    <Sample title="colors">
      <Row flexWrap="wrap">
        {Object.entries(colors).map(([name, value]) => (
          <Box key={name} w="33%" pr="8px" pb="12px">
            <Box h={32} borderRadius="8px" borderWidth={1} borderColor={colors.neutral_light} bg={value} />
            <Typography size={10} type="bodyText" mt="2px">
              {name}
            </Typography>
          </Box>
        ))}
      </Row>
    </Sample>
    <Sample title="Typography">
      {(Object.keys(TypographyStyles) as TypographyType[]).map((type) => (
        <Typography key={type} type={type}>{`${type}: Veículo em dia`}</Typography>
      ))}
      <Typography weight={700}>body, 700</Typography>
      <Typography align="center" color="status_error">
        centro, status_error
      </Typography>
      <Typography align="right" customColor={colors.partner_bvbank} numberOfLines={1}>
        à direita e cortado no fim da linha quando não cabe mais nada
      </Typography>
      <TypographyEnhanced type="caption" color="status_success">
        {'<b>A instalação do rastreador foi agendada.</b> Atente-se ao dia e horário escolhido.'}
      </TypographyEnhanced>
    </Sample>
    <Sample title="spacings">
      {Object.entries(spacings.vertical).map(([name, value]) => (
        <Row key={name} alignItems="center">
          <Box h={8} w={value} mr="8px" bg={colors.brand_primary} />
          <Typography type="caption">{`${name} ${value}`}</Typography>
        </Row>
      ))}
    </Sample>
    <Sample title="shadows">
      <Row flexWrap="wrap">
        {Object.entries(theme.shadows).map(([name, boxShadow]) => (
          <Box key={name} w={96} h={56} m="10px" p="8px" bg={colors.neutral_white} style={{ boxShadow }}>
            <Typography type="caption">{name.replace('card_shadow_', '')}</Typography>
          </Box>
        ))}
      </Row>
    </Sample>
    <Sample title="Separator">
      <Separator />
      <Separator color="neutral_light" height="2px" />
      <Separator color="brand_primary" width="48px" height="4px" />
    </Sample>
  </>
);
