import type { ReactNode } from 'react';

import { Box, type BoxProps } from './Box';
import { Separator } from './Separator';
import { SpaceY } from './SpaceY';
import { colors, type Length } from './theme';
import { TouchArea } from './TouchArea';

/** The white surface that frames a group of content. */
export const Card = (props: BoxProps & { y?: Length }) => (
  <SpaceY
    p="16px"
    borderRadius="8px"
    bg={colors.neutral_white}
    borderWidth={1}
    borderColor={colors.neutral_lightest}
    {...props}
  />
);

type CardHeaderProps = { children?: ReactNode; onPress?: () => void; noSeparator?: boolean; testID?: string };

export const CardHeader = ({ children, noSeparator, ...press }: CardHeaderProps) => (
  <Section {...press}>
    {children}
    {!noSeparator && (
      <Box pt="8px">
        <Separator />
      </Box>
    )}
  </Section>
);

type CardBodyProps = BoxProps & { noPadding?: boolean; onPress?: () => void };

export const CardBody = ({ noPadding, onPress, ...box }: CardBodyProps) => (
  <Section onPress={onPress}>
    <Box pt={noPadding ? undefined : '16px'} {...box} />
  </Section>
);

export const CardFooter = ({ children, noPadding }: { children?: ReactNode; noPadding?: boolean }) => (
  <Box pt={noPadding ? undefined : '16px'}>{children}</Box>
);

type SectionProps = { children?: ReactNode; onPress?: () => void; testID?: string };

/** A section that can be pressed is a link, because a button can't contain the links that cards show. */
const Section = (props: SectionProps) => <TouchArea role="link" reach={props.onPress && 6} {...props} />;
