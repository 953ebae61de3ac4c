import { type ComponentRef, type ReactNode, useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { KeyboardFrame } from '@/components/layout/KeyboardFrame';
import { Box, Button, Typography } from '@/design-system';
import { showFocusedField } from '@/design-system/showFocusedField';

import { OnboardingStepProgress } from './OnboardingStepProgress';

type OnboardingStepProps = {
  step?: number;
  total?: number;
  /** The newer steps have smaller texts. Instead of the count they may have a progress bar. */
  progress?: ReactNode;
  title: string;
  subtitle?: ReactNode;
  onBack?: () => void;
  children: ReactNode;
  footer: ReactNode;
  /** A message has appeared at the last fields. They stay visible, even if there is little room. */
  showsEnd?: boolean;
};

/** The frame of every sign-up step: one question, its field, and the button at the bottom. */
export const OnboardingStep = ({
  step,
  total = 1,
  progress,
  title,
  subtitle,
  onBack,
  children,
  footer,
  showsEnd,
}: OnboardingStepProps) => {
  const insets = useSafeAreaInsets();
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  const follow = () => {
    if (showsEnd) scroller.current?.scrollToEnd();
    else showFocusedField(scroller);
  };

  return (
    <KeyboardFrame>
      <ScrollView
        ref={scroller}
        onLayout={follow}
        onContentSizeChange={follow}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
      >
        <Box h={48} mt={insets.top + 20} ml={-32} alignItems="flex-start">
          {onBack && <Button icon="SetaEsquerda" aria-label="Voltar" onPress={onBack} />}
        </Box>
        {step && <OnboardingStepProgress stepNumber={step} stepTotal={total} />}
        {progress ? <Box mb="24px">{progress}</Box> : null}
        <Typography type={step ? 'subtitle1' : 'subtitle2'} role="heading">
          {title}
        </Typography>
        {subtitle ? (
          <Typography type={step ? 'body' : 'caption'} color="neutral_dark" mt="8px">
            {subtitle}
          </Typography>
        ) : null}
        <Box mt="32px">{children}</Box>
      </ScrollView>
      <Box px="24px" pt="8px" pb={insets.bottom + 24}>
        {footer}
      </Box>
    </KeyboardFrame>
  );
};

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: 24 },
});
