import { StyleSheet } from 'react-native';

import { Box, type BoxProps, type IconName, Icons } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import { useHasLittleRoom } from '@/design-system/useAppWidth';
import { getCreditCardType } from '@/utils/creditCardType';

import { FieldCaption, FieldLabel, useCaption } from './FieldFrame';
import { TextField } from './TextField';
import { type ControlledFieldProps, useControlledField } from './useControlledField';

export type ControlledInputProps = ControlledFieldProps & {
  label?: string;
  disabled?: boolean;
  /** Shown under the field while the field has no error. */
  disclaimer?: string;
  /** Adds a help icon to the field. */
  onHelp?: () => void;
  containerProps?: BoxProps;
};

/** The text field of the form toolkit. It needs a `FormProvider` around it and is bound to the form value `name`. */
export const ExperimentalControlledInput = ({
  label,
  disabled,
  disclaimer,
  onHelp,
  containerProps,
  ...field
}: ControlledInputProps) => {
  const { error, inputProps } = useControlledField(field);
  const { captionId, described } = useCaption({ error, disclaimer });
  // Large digits need its room.
  const hasRoom = !useHasLittleRoom();
  const isBrandShown = field.type === 'credit-card' && hasRoom && inputProps.value.length > DIGITS_OF_BRAND;

  return (
    <Box {...containerProps}>
      {label ? <FieldLabel>{label}</FieldLabel> : null}
      <TextField
        aria-label={label ?? field.placeholder}
        {...described}
        {...inputProps}
        hasError={error !== undefined}
        disabled={disabled}
        right={
          onHelp ? (
            <TouchArea aria-label={`Ajuda: ${label}`} onPress={onHelp} style={styles.help}>
              <Icons icon="Ajuda" />
            </TouchArea>
          ) : isBrandShown ? (
            <Box mr="12px">
              <Icons icon={getCreditCardType(inputProps.value) as IconName} />
            </Box>
          ) : null
        }
      />
      <FieldCaption id={captionId} name={field.name} error={error} disclaimer={disclaimer} />
    </Box>
  );
};

const DIGITS_OF_BRAND = 6;

const styles = StyleSheet.create({
  help: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
