import { Children, isValidElement, type ReactNode } from 'react';

import { Box, type BoxProps } from './Box';
import { Show } from './Show';
import type { Length } from './theme';

/** A column with an even gap between the children that show something. */
export const SpaceY = ({ y, children, ...box }: BoxProps & { y?: Length }) => {
  const visible = Children.toArray(children).filter((child) => filterShow(child) && filterNull(child));
  return (
    <Box {...box}>
      {visible.map((child, index) => (
        <Box key={isValidElement(child) ? child.key : index} pb={index < visible.length - 1 ? y : undefined}>
          {child}
        </Box>
      ))}
    </Box>
  );
};

/** A child that shows nothing and takes no gap. */
export const Null = () => null;

export const filterNull = (child: ReactNode) => !(isValidElement(child) && child.type === Null);

export const filterShow = (child: ReactNode) =>
  !(isValidElement<{ when?: unknown }>(child) && child.type === Show && 'when' in child.props && !child.props.when);
