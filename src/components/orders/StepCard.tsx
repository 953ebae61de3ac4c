import type { ReactNode } from 'react';

import { Button, Card, type ColorName, type IconName, ShapeIconTitle } from '@/design-system';
import { TypographyEnhanced } from '@/design-system/TypographyEnhanced';

type StepCardProps = {
  icon: IconName;
  title: string;
  bgColor?: ColorName;
  iconColor?: ColorName;
  /** This text and the list may have bold words between <b> and </b>. */
  subTitle?: string;
  list?: string[];
  children?: ReactNode;
  buttonText?: string;
  onPressButton?: () => void;
  isButtonDisabled?: boolean;
};

/** The next thing that an order needs, with a button to do it. */
export const StepCard = ({
  icon,
  title,
  bgColor = 'neutral_darkest',
  iconColor = 'neutral_white',
  subTitle,
  list,
  children,
  buttonText,
  onPressButton,
  isButtonDisabled,
}: StepCardProps) => (
  <Card y="16px">
    <ShapeIconTitle icon={icon} title={title} bgColor={bgColor} iconColor={iconColor} />
    {subTitle ? <TypographyEnhanced color="neutral_dark">{subTitle}</TypographyEnhanced> : null}
    {list?.map((line) => (
      <TypographyEnhanced key={line} color="neutral_dark" weight={700}>
        {line}
      </TypographyEnhanced>
    ))}
    {children}
    {buttonText ? <Button contained text={buttonText} onPress={onPressButton} disabled={isButtonDisabled} /> : null}
  </Card>
);
