import { Box, Typography } from '@/design-system';
import { TextRow } from '@/design-system/TextRow';
import { TouchArea } from '@/design-system/TouchArea';

import { FieldCaption, FieldFrame, useCaption } from './FieldFrame';
import { TextField, type TextFieldProps } from './TextField';

type VehicleInputProps = Omit<TextFieldProps, 'variant' | 'hasError' | 'isMoney'> & {
  label?: string;
  /** The plate that the app has now. It is at the right end of the label's row. */
  rightLabel?: string;
  /** Only looks like a field, and reports presses. */
  fakeInput?: boolean;
  onPress?: () => void;
  textValue?: string;
  showPlaceholder?: boolean;
  error?: boolean;
  errorMsg?: string;
};

/** The large field of a licence plate. */
export const VehicleInput = ({
  label = '',
  rightLabel,
  fakeInput,
  onPress,
  textValue,
  showPlaceholder,
  error,
  errorMsg,
  ...input
}: VehicleInputProps) => {
  const caption = error ? errorMsg || ' ' : undefined;
  const { captionId, described } = useCaption({ error: caption?.trim() });
  return (
    <Box w="100%">
      <TextRow justifyContent="space-between" mb="4px">
        <Typography type="body2">{label}</Typography>
        {rightLabel ? (
          <Typography type="body2" weight={700} color="neutral_dark">
            {rightLabel}
          </Typography>
        ) : null}
      </TextRow>
      {fakeInput ? (
        <TouchArea aria-label={`${label}: ${showPlaceholder ? input.placeholder : textValue}`} onPress={onPress}>
          <FieldFrame variant="plate" hasError={error} px="12px">
            <Typography size="18px" color={showPlaceholder ? 'neutral_dark' : 'neutral_darkest'}>
              {showPlaceholder ? input.placeholder : textValue}
            </Typography>
          </FieldFrame>
        </TouchArea>
      ) : (
        <TextField
          variant="plate"
          testID="license-plate-input"
          aria-label={label}
          {...described}
          {...input}
          hasError={error}
        />
      )}
      <FieldCaption id={captionId} error={caption} />
    </Box>
  );
};
