import { Box } from '@/design-system';

import { FieldCaption, useCaption } from './FieldFrame';
import { OptionPicker, type OptionPickerProps } from './OptionPicker';
import { type ChoiceFieldProps, useControlledChoice } from './useControlledChoice';

export type ControlledDropdownProps = ChoiceFieldProps & Pick<OptionPickerProps, 'label' | 'disabled'>;

/** The form toolkit's choice among a few options. For long lists, use the searchable select. */
export const ExperimentalControlledDropdown = ({ label, disabled, ...choice }: ControlledDropdownProps) => {
  const { error, value, choose, onBlur, focusRef } = useControlledChoice(choice);
  const caption = error && (error.type === 'validate' ? (choice.validateMessage ?? '') : 'Desculpe, ocorreu um erro');
  const { captionId, described } = useCaption({ error: caption });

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
        described={described}
      />
      <FieldCaption id={captionId} name={choice.name} error={caption} />
    </Box>
  );
};
