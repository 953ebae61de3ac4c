import type { ReactNode } from 'react';

import { Box } from './Box';
import { Row } from './Row';
import { ShapeIcon, type ShapeIconProps } from './ShapeIcon';
import { type ColorName, colors } from './theme';
import { useHasLittleRoom } from './useAppWidth';

export type ShapeIconRowProps = Omit<ShapeIconProps, 'background' | 'iconColor' | 'testID'> & {
  /** A colour of the theme or any other. */
  bgColor?: string;
  iconColor?: ColorName;
  testID?: string;
};

/** A shape icon, the texts beside it, and an element at the end of the row. */
export const ShapeIconRow = ({
  bgColor = 'neutral_medium',
  iconColor = 'neutral_darkest',
  testID,
  children,
  end,
  ...shape
}: ShapeIconRowProps & { end?: ReactNode }) => {
  const hasRoom = !useHasLittleRoom();
  return (
    <Row alignItems="center" testID={testID} style={{ gap: hasRoom ? 8 : 0 }}>
      {hasRoom && (
        <ShapeIcon background={colors[bgColor as ColorName] ?? bgColor} iconColor={colors[iconColor]} {...shape} />
      )}
      <Box flex={1}>{children}</Box>
      {end}
    </Row>
  );
};
