import { Box, colors, type IconName, Icons, Row, Typography } from '@/design-system';
import { glyphs, marks } from '@/design-system/glyphs';

import { Sample } from './Section';

export const IconSet = () => (
  <>
    <Sample title="Icons, 24 e 16">
      <Row flexWrap="wrap">
        {(Object.keys(glyphs) as IconName[]).map((icon) => (
          <Box key={icon} w="25%" alignItems="center" mb="16px">
            <Row alignItems="flex-end">
              <Icons icon={icon} />
              <Box w={8} />
              <Icons icon={icon} width={16} height={16} />
            </Row>
            <Typography type="bodyText" size={10} align="center" mt="4px">
              {icon}
            </Typography>
          </Box>
        ))}
      </Row>
    </Sample>
    <Sample title="Marcas, 40 por 40 e 120 por 40">
      {(Object.keys(marks) as IconName[]).map((icon) => (
        <Row key={icon} alignItems="center" justifyContent="space-between">
          <Icons icon={icon} fill={colors.brand_primary_darkest} width={40} height={40} />
          <Icons icon={icon} fill={colors.brand_primary_darkest} width={120} height={40} />
          <Typography type="caption" w={120}>
            {icon}
          </Typography>
        </Row>
      ))}
    </Sample>
  </>
);
