import { type ComponentRef, useRef, useState } from 'react';
import { Platform, type TextInput } from 'react-native';

import { Box, type ColorName, colors, Icons, Row } from '@/design-system';
import { pxNumber } from '@/design-system/px';
import { TouchArea } from '@/design-system/TouchArea';
import { faceOfWeight, type TypographyType, TypographyStyles } from '@/design-system/typographyStyles';

import { FieldCaption, useCaption } from './FieldFrame';
import { MaskedTextInput } from './MaskedTextInput';
import { type ControlledFieldProps, useControlledField } from './useControlledField';

export type InputEditProps = ControlledFieldProps & {
  variant?: keyof typeof looks;
  textStyle?: { color?: ColorName; weight?: number | string; type?: TypographyType };
  disclaimer?: string;
};

const looks = {
  primary: { type: 'h2', weight: 400, color: 'status_info', line: 0, lineColor: 'transparent' },
  secondary: { type: 'subtitle1', weight: 600, color: 'neutral_darkest', line: 1, lineColor: 'neutral_light' },
} as const satisfies Record<string, Look>;

type Look = { type: TypographyType; weight: number; color: ColorName; line: number; lineColor: ColorName };

/** A large value that can be edited in its place, such as the amount of a simulation. */
export const InputEdit = ({ variant = 'primary', textStyle, disclaimer, ...field }: InputEditProps) => {
  const { error, inputProps } = useControlledField({ testID: `controlled-input-edit:${field.name}`, ...field });
  const { captionId, described } = useCaption({ error, disclaimer });
  const textField = useRef<ComponentRef<typeof TextInput>>(null);
  const [isFocused, setFocused] = useState(false);

  const look = { ...looks[variant], ...textStyle };
  const type = TypographyStyles[look.type];
  const hasError = error !== undefined;
  const isEditing = isFocused || hasError;
  const lineColor = hasError ? 'status_error' : isEditing ? 'brand_primary' : look.lineColor;

  return (
    <Box>
      <Row alignItems="center">
        <MaskedTextInput
          aria-invalid={hasError}
          placeholderTextColor={colors.neutral_dark}
          // The end of an amount must stay visible.
          maxFontSizeMultiplier={Math.max(1, LARGEST / pxNumber(type.fontSize))}
          {...described}
          {...inputProps}
          ref={(node) => {
            textField.current = node;
            inputProps.ref(node);
          }}
          onFocus={(event) => {
            setFocused(true);
            field.onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            inputProps.onBlur(event);
          }}
          style={{
            flex: 1,
            minWidth: 0,
            minHeight: 48,
            padding: 0,
            color: colors[hasError ? 'status_error' : look.color],
            fontFamily: faceOfWeight(look.weight, type.fontFamily),
            fontSize: pxNumber(type.fontSize),
            borderBottomWidth: isEditing && variant === 'primary' ? 2 : look.line,
            borderBottomColor: colors[lineColor],
            outlineWidth: 0,
          }}
        />
        {variant === 'primary' && (
          <TouchArea
            {...KEEP_FOCUS}
            aria-label={isEditing ? 'Concluir' : 'Editar'}
            onPress={() => (isEditing ? textField.current?.blur() : writeAnew(textField.current, inputProps.value))}
            style={{ width: 44, height: 44, alignItems: 'center', justifyContent: 'center' }}
          >
            <Icons
              icon={isEditing ? 'SetaDireita' : 'Editar'}
              fill={colors[hasError ? 'neutral_medium' : (textStyle?.color ?? 'status_info')]}
            />
          </TouchArea>
        )}
      </Row>
      <FieldCaption
        id={captionId}
        name={field.name}
        error={error}
        disclaimer={disclaimer}
        disclaimerTestID={`controlled-input-edit-disclaimer:${field.name}`}
      />
    </Box>
  );
};

/** The next typed text replaces the whole value. */
const writeAnew = (field: ComponentRef<typeof TextInput> | null, text: string) => {
  field?.focus();
  if (Platform.OS === 'web') (field as unknown as HTMLInputElement | null)?.select();
  else field?.setSelection(0, text.length);
};

/** An amount of this size still fits beside its button on the narrowest phones. */
const LARGEST = pxNumber(TypographyStyles.h2.fontSize);

/** In a browser, the button would take the focus from the field before its press is handled. */
const KEEP_FOCUS = Platform.OS === 'web' && { onMouseDown: (event: Event) => event.preventDefault() };
