import { type ReactElement, useState } from 'react';

import { Box } from './Box';
import { Icons } from './Icons';
import { Row } from './Row';
import { TextOrElement } from './TextOrElement';
import { type ColorName, colors } from './theme';
import { TouchArea } from './TouchArea';
import { Typography } from './Typography';

type AccordionProps = {
  type?: 'OK' | 'ERROR' | 'NEUTRAL' | 'WARNING';
  title: string;
  description?: string | ReactElement | { value: string }[];
  /** An accordion that can't be closed is always open. */
  isClosable?: boolean;
};

const stripes: Record<NonNullable<AccordionProps['type']>, ColorName> = {
  OK: 'status_success_light',
  ERROR: 'status_error_light',
  NEUTRAL: 'neutral_lightest',
  WARNING: 'status_info_light',
};

export const Accordion = ({ type, title, description, isClosable = true }: AccordionProps) => {
  const [isOpen, setIsOpen] = useState(!isClosable);
  return (
    <Box borderWidth={1} borderColor={colors.neutral_lightest} borderRadius="8px">
      <TouchArea
        aria-expanded={isClosable ? isOpen : undefined}
        onPress={isClosable ? () => setIsOpen(!isOpen) : undefined}
      >
        <Row alignItems="center" justifyContent="space-between" p="16px">
          <Typography type="button" color={type === 'ERROR' ? 'status_error' : 'neutral_darkest'} flexShrink={1}>
            {title}
          </Typography>
          {isClosable && <Icons icon="DirecaoBaixo" fill={colors.neutral_darkest} />}
        </Row>
      </TouchArea>
      {isOpen && (
        <Box px="16px" pb="16px">
          {Array.isArray(description) ? (
            description.map(({ value }, index) => (
              <Typography key={index} type="caption" mt="4px">
                {value}
              </Typography>
            ))
          ) : (
            <TextOrElement type="caption">{description}</TextOrElement>
          )}
        </Box>
      )}
      <Box h="8px" borderBottomLeftRadius="8px" borderBottomRightRadius="8px" bg={type && colors[stripes[type]]} />
    </Box>
  );
};
