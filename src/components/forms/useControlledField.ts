import { type ComponentRef, use, useEffect, useLayoutEffect, useRef } from 'react';
import { type RegisterOptions, useController, useFormContext } from 'react-hook-form';
import type { BlurEvent, TextInput, TextInputProps } from 'react-native';

import type { AutofillKey } from '@/platform/autofill/keys';
import { occludeView } from '@/platform/occludeView';
import { type FieldValue, type InputMaskType, typeDecoder } from '@/utils/masks/typeDecoder';
import { getDeepVal } from '@/utils/nested';

import { FormMemory } from './FormMemory';
import { keyboardTypeFromType, matchTypeWithValidate } from './inputTypes';

const REQUIRED_MESSAGE = 'Esse campo é obrigatório';

/** All other props go to the text field and override its own. */
export type ControlledFieldProps = Omit<TextInputProps, 'value' | 'onChangeText'> & {
  /** The path of the form value, with dots for nesting. */
  name: string;
  type?: InputMaskType;
  /** True, or a message or rule of the form library. */
  required?: boolean | RegisterOptions['required'];
  /** Replaces the check of the type. A returned text is the message to show. */
  validate?: (value: never) => boolean | string | Promise<boolean | string>;
  validateMessage?: string;
  /** More rules of the form library. They override the others. */
  rules?: RegisterOptions;
  /** The key under which the device remembers the value for the next form. A CPF has none: see `PersonForm`. */
  MMKVKey?: AutofillKey;
  transformValue?: (value: never) => FieldValue;
  shouldNotValidateWhileTyping?: boolean;
  /** Keeps the text out of session recordings. */
  occludeRecording?: boolean;
  /** The field to which the keyboard's "next" leads. */
  nextField?: string;
  /** The field of the check digit. People write that digit after a hyphen: "1881018-8". */
  digitField?: Pick<ControlledFieldProps, 'name' | 'transformValue' | 'MMKVKey'>;
};

/** Binds a text field to its form value. When the value changes, only this field is drawn again. */
export const useControlledField = ({
  name,
  type = 'no-mask',
  required,
  validate = matchTypeWithValidate(type) as NonNullable<ControlledFieldProps['validate']>,
  validateMessage = '',
  rules,
  MMKVKey: key,
  transformValue = (value: FieldValue) => value,
  // An e-mail address is only valid once it is complete.
  shouldNotValidateWhileTyping = type === 'email',
  occludeRecording,
  nextField,
  digitField,
  maxLength,
  onBlur,
  ...input
}: ControlledFieldProps) => {
  const { control, setValue, clearErrors } = useFormContext();
  const memory = use(FormMemory);
  const MMKVKey = type === 'cpf' ? undefined : key;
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

  /** Focuses the next field at once. The form's own `setFocus` waits, so the next key would still go into this field. */
  const goTo = (next: string) => {
    // oxlint-disable-next-line no-underscore-dangle
    const target = getDeepVal(control._fields, `${next}._f.ref`) as { focus?: () => void } | undefined;
    target?.focus?.();
  };

  const onChangeText = (typed: string) => {
    const [, text = typed, digit] = (digitField && WITH_DIGIT.exec(typed)) ?? [];
    if (digitField && digit !== undefined) {
      const { name: place, transformValue: toDigit = String } = digitField;
      // A typed hyphen comes before its digit. The former digit goes, or it would keep the new one out.
      const value = toDigit(digit as never);
      memory.type(place, digitField.MMKVKey, value);
      setValue(place, value, { shouldDirty: true, shouldValidate: Boolean(digit) });
      if (!digit) goTo(place);
    }
    const whole = transformValue(decoder.output(text) as never);
    // Cut here, after spaces are removed. The platforms would cut pasted text before that.
    const value = typeof whole === 'string' ? whole.slice(0, maxLength) : whole;
    memory.type(name, MMKVKey, value);
    setValue(name, value, { shouldDirty: true });
    if (!shouldNotValidateWhileTyping) validateSoon();
    // The error was about the former text.
    else if (fieldState.error) clearErrors(name);
  };

  return {
    /** The error of the value: nothing if the value is right, and an empty text if there is no message. */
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

/** An iPhone's number pad has no such key, so this label is shown above it. */
const KEY_NEXT = { returnKeyType: 'next', submitBehavior: 'submit', inputAccessoryViewButtonLabel: 'Próximo' } as const;
const KEY_DONE = { returnKeyType: 'done', inputAccessoryViewButtonLabel: 'OK' } as const;

/** The text before the hyphen, and the digit once it is typed. */
const WITH_DIGIT = /^(.*\d.*)-\s*([\dx]?)\s*$/i;

const isBlank = (value: unknown) => value === null || value === undefined || String(value).trim() === '';

const PAUSE_IN_TYPING = 50;

/** Checks a field after a short pause in its changes. */
const useValidationSoon = (name: string) => {
  const { trigger } = useFormContext();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => () => clearTimeout(timer.current), []);

  return () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => void trigger(name), PAUSE_IN_TYPING);
  };
};

/**
 * Fills an empty field with the device's remembered value, once, before the field is visible. If the form has emptied the
 * field, because the value depends on another one, the device forgets it too.
 */
const useRememberedValue = (name: string, value: unknown, key?: AutofillKey) => {
  const { setValue } = useFormContext();
  const memory = use(FormMemory);
  const hasLooked = useRef(false);

  useLayoutEffect(() => {
    if (!key) return;
    if (value === null || (hasLooked.current && value === '')) memory.forget(name, key, value);
    if (hasLooked.current) return;
    hasLooked.current = true;
    const remembered = memory.recall(name, key);
    if (!value && remembered) setValue(name, remembered);
  }, [key, name, value, setValue, memory]);
};
