import type { ReactNode } from 'react';

import { BackButton } from '@/components/bars/BackButton';
import { Button } from '@/components/bars/Button';
import { Row } from '@/design-system';

import { DialogCard, DialogText, DialogTitle } from './DialogCard';

type SimpleModalProps = {
  icon?: ReactNode;
  title?: string;
  subtitle?: string;
  text?: string;
  /** A button shows only if it has both a text and an action. */
  firstButtonText?: string;
  firstButtonOnPress?: () => void;
  secondButtonText?: string;
  secondButtonOnPress?: () => void;
  backBtnOnPress?: () => void;
};

export const SimpleModal = ({
  icon,
  title,
  subtitle,
  text,
  firstButtonText,
  firstButtonOnPress,
  secondButtonText,
  secondButtonOnPress,
  backBtnOnPress,
}: SimpleModalProps) => (
  <DialogCard padding={30}>
    {backBtnOnPress && (
      <Row w="100%" mb="16px">
        <BackButton onPress={backBtnOnPress} />
      </Row>
    )}
    {icon}
    <DialogTitle text={title} />
    <DialogText text={subtitle} />
    <DialogText text={text} />
    {firstButtonText && firstButtonOnPress && (
      <Button smallButton border text={firstButtonText} onPress={firstButtonOnPress} />
    )}
    {secondButtonText && secondButtonOnPress && (
      <Button smallButton invisible text={secondButtonText} onPress={secondButtonOnPress} />
    )}
  </DialogCard>
);
