import { Row, Typography, type TypographyProps } from '@/design-system';
import { useHasLittleRoom } from '@/design-system/useAppWidth';

import { RemotePicture, type RemotePictureProps } from './RemotePicture';

type PictureHeadingProps = Pick<TypographyProps, 'type' | 'px' | 'py' | 'mb'> &
  Required<Pick<RemotePictureProps, 'path' | 'width' | 'height'>> & { children: string };

/** The heading of a page, with a picture beside it. */
export const PictureHeading = ({ type = 'subtitle1', path, width, height, children, ...row }: PictureHeadingProps) => (
  <Row alignItems="center" justifyContent="space-between" style={{ gap: 16 }} {...row}>
    <Typography type={type} role="heading" flexShrink={1}>
      {children}
    </Typography>
    {!useHasLittleRoom() && <RemotePicture path={path} width={width} height={height} />}
  </Row>
);
