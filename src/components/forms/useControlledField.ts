import { type ComponentRef, useEffect, useLayoutEffect, useRef } from 'react';
import { type RegisterOptions, useController, useFormContext } from 'react-hook-form';
import type { BlurEvent, TextInput, TextInputProps } from 'react-native';

import { MMKVAccessInterface } from '@/platform/autofill/autofill';
import type { AutofillKey } from '@/platform/autofill/keys';
import { occludeView } from '@/platform/occludeView';
import { type FieldValue, type InputMaskType, typeDecoder } from '@/utils/masks/typeDecoder';
import { getDeepVal } from '@/utils/nested';

import { keyboardTypeFromType, matchTypeWithValidate } from './inputTypes';

const REQUIRED_MESSAGE = 'Esse campo é obrigatório';

/** Whatever else is given goes to the text field, and wins. */
export type ControlledFieldProps = Omit<TextInputProps, 'value' | 'onChangeText'> & {
  /** Path of the form value, with dots for nesting. */
  name: string;
  type?: InputMaskType;
  /** True, or a message or rule of its own. */
  required?: boolean | RegisterOptions['required'];
  /** Replaces the type's own check. A text is the message to show. */
  validate?: (value: never) => boolean | string | Promise<boolean | string>;
  validateMessage?: string;
  /** Further rules of the form library; they win. */
  rules?: RegisterOptions;
  /** Where the device remembers the value for the next form. */
  MMKVKey?: AutofillKey;
  transformValue?: (value: never) => FieldValue;
  shouldNotValidateWhileTyping?: boolean;
  /** Keeps the text out of session recordings. */
  occludeRecording?: boolean;
  /** The field that the keyboard's "next" leads to. */
  nextField?: string;
  /** The field of the check digit, which people write behind a hyphen: "1881018-8". */
  digitField?: Pick<ControlledFieldProps, 'name' | 'transformValue' | 'MMKVKey'>;
};

/** Binds a text field to its form value. Only the field itself draws again when the value changes. */
export const useControlledField = ({
  name,
  type = 'no-mask',
  required,
  validate = matchTypeWithValidate(type) as NonNullable<ControlledFieldProps['validate']>,
  validateMessage = '',
  rules,
  MMKVKey,
  transformValue = (value: FieldValue) => value,
  // No address is right before its end.
  shouldNotValidateWhileTyping = type === 'email',
  occludeRecording,
  nextField,
  digitField,
  maxLength,
  onBlur,
  ...input
}: ControlledFieldProps) => {
  const { control, setValue, clearErrors } = useFormContext();
  const validateSoon = useValidationSoon(name);
  const requiredMessage = typeof required === 'string' ? required : REQUIRED_MESSAGE;
  const { field, fieldState } = useController({
    name,
    rules: {
      required: required === true ? requiredMessage : required || undefined,
      validate: (value) => {
        if (isBlank(value)) return required ? requiredMessage : true;
        return validate(value as never);
      },
      ...rules,
    } as RegisterOptions,
  });
  useRememberedValue(name, field.value, MMKVKey);
  const decoder = typeDecoder(type);

  /** At once: the form's own `setFocus` waits, and the next key would still land in this field. */
  const goTo = (next: string) => {
    // oxlint-disable-next-line no-underscore-dangle
    const target = getDeepVal(control._fields, `${next}._f.ref`) as { focus?: () => void } | undefined;
    target?.focus?.();
  };

  const onChangeText = (typed: string) => {
    const [, text = typed, digit] = (digitField && WITH_DIGIT.exec(typed)) ?? [];
    if (digitField && digit) {
      const { name: place, transformValue: toDigit = String, MMKVKey: key } = digitField;
      const value = toDigit(digit as never);
      setValue(place, value, { shouldDirty: true, shouldValidate: true });
      if (key) MMKVAccessInterface.set(key, value);
    } else if (digitField && digit === '') goTo(digitField.name);
    const whole = transformValue(decoder.output(text) as never);
    // The platforms would cut what is pasted before its blanks are out.
    const value = typeof whole === 'string' ? whole.slice(0, maxLength) : whole;
    setValue(name, value, { shouldDirty: true });
    if (MMKVKey) MMKVAccessInterface.set(MMKVKey, value);
    if (!shouldNotValidateWhileTyping) validateSoon();
    // It was about what stood there before.
    else if (fieldState.error) clearErrors(name);
  };

  return {
    /** What is wrong with the value: nothing while it is right, an empty text where there are no words for it. */
    error: fieldState.error && (fieldState.error.message || validateMessage),
    inputProps: {
      testID: `controlled-input:${name}`,
      isMoney: type === 'money',
      keyboardType: keyboardTypeFromType(type),
      'aria-required': Boolean(required),
      ...(nextField ? { ...KEY_NEXT, onSubmitEditing: () => goTo(nextField) } : KEY_DONE),
      ...input,
      ref: (node: ComponentRef<typeof TextInput> | null) => {
        if (node && occludeRecording) occludeView(node);
        field.ref(node);
      },
      value: decoder.input(field.value ?? ''),
      onChangeText,
      onBlur: (event: BlurEvent) => {
        validateSoon();
        field.onBlur();
        onBlur?.(event);
      },
    },
  };
};

/** The words stand over iPhones' number pads, which have no such key. */
const KEY_NEXT = { returnKeyType: 'next', submitBehavior: 'submit', inputAccessoryViewButtonLabel: 'Próximo' } as const;
const KEY_DONE = { returnKeyType: 'done', inputAccessoryViewButtonLabel: 'OK' } as const;

/** What stands before the hyphen, and the digit as soon as it is there. */
const WITH_DIGIT = /^(.*\d.*)-\s*([\dx]?)\s*$/i;

const isBlank = (value: unknown) => value === null || value === undefined || String(value).trim() === '';

const PAUSE_IN_TYPING = 50;

/** Checks a field once nothing has happened to it for a moment. */
const useValidationSoon = (name: string) => {
  const { trigger } = useFormContext();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => () => clearTimeout(timer.current), []);

  return () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => void trigger(name), PAUSE_IN_TYPING);
  };
};

/** Fills an empty field with what the device remembers, once and before it is seen. `null` was taken away: it is forgotten. */
const useRememberedValue = (name: string, value: unknown, key?: AutofillKey) => {
  const { setValue } = useFormContext();
  const hasLooked = useRef(false);

  useLayoutEffect(() => {
    if (!key || hasLooked.current) return;
    hasLooked.current = true;
    if (value === null) MMKVAccessInterface.set(key, null);
    const remembered = MMKVAccessInterface.get(key);
    if (!value && remembered) setValue(name, remembered);
  }, [key, name, value, setValue]);
};
