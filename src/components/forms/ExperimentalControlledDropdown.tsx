import { Box } from '@/design-system';

import { FieldCaption } from './FieldFrame';
import { OptionPicker, type OptionPickerProps } from './OptionPicker';
import { type ChoiceFieldProps, useControlledChoice } from './useControlledChoice';

export type ControlledDropdownProps = ChoiceFieldProps & Pick<OptionPickerProps, 'label' | 'disabled'>;

/** The form toolkit's choice among a few options. For long lists there is the searchable select. */
export const ExperimentalControlledDropdown = ({ label, disabled, ...choice }: ControlledDropdownProps) => {
  const { error, value, choose, onBlur, focusRef } = useControlledChoice(choice);

  return (
    <Box>
      <OptionPicker
        label={label}
        options={choice.options}
        selectedValue={value}
        onValueChange={choose}
        onClose={onBlur}
        disabled={disabled}
        hasError={error !== undefined}
        focusRef={focusRef}
      />
      <FieldCaption
        name={choice.name}
        error={error && (error.type === 'validate' ? (choice.validateMessage ?? '') : 'Desculpe, ocorreu um erro')}
      />
    </Box>
  );
};
