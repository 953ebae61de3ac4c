import { Fragment, isValidElement } from 'react';

import { Typography, type TypographyProps } from './Typography';

/** A text in the given look, or an element that brings a look of its own. */
export const TextOrElement = ({ children, ...look }: TypographyProps) =>
  isValidElement(children) && children.type !== Fragment ? children : <Typography {...look}>{children}</Typography>;
