import type { ComponentProps } from 'react';

import { Typography } from '@/design-system';
import { useTextRoom } from '@/design-system/useAppWidth';

import { PrimaryInput } from '../forms/PrimaryInput';

type LicenseField<Key extends string> = {
  key: Key;
  /** The values of all fields of the form, and the fields that are marked as wrong. */
  data: Record<Key, string>;
  error: Partial<Record<Key, boolean>>;
  setValue: (data: Record<Key, string>) => void;
  setError: (error: Partial<Record<Key, boolean>>) => void;
  errorMsg?: string;
  placeholder: string;
  /** The field's name, if the placeholder doesn't say it. */
  label?: string;
};

/** Keeps the date as the person typed it, dd/mm/yyyy. */
export const customDatetimeInput = <Key extends string>({ key, ...field }: LicenseField<Key>) => (
  <NamedInput key={key} {...bind(key, field)} {...DATE} />
);

export const customTextInput = <Key extends string>({ key, ...field }: LicenseField<Key>) => (
  <NamedInput key={key} {...bind(key, field)} />
);

/** A number with a known length accepts only digits, even if it is pasted. */
export const customNumberInput = <Key extends string>({ key, ...field }: LicenseField<Key>, length?: number) => (
  <NamedInput
    key={key}
    {...bind(key, field)}
    keyboardType="number-pad"
    useMask={length !== undefined}
    mask={'9'.repeat(length ?? 0)}
  />
);

const DATE = {
  keyboardType: 'number-pad',
  useMask: true,
  type: 'datetime',
  options: { format: 'DD/MM/YYYY' },
} as const;

const bind = <Key extends string>(
  key: Key,
  { data, error, setValue, setError, errorMsg, placeholder, label }: Omit<LicenseField<Key>, 'key'>,
) => ({
  value: data[key],
  error: Boolean(error[key]),
  errorMsg,
  placeholder: placeholder.replace('\n', ' '),
  label,
  onChangeText: (text: string) => {
    setValue({ ...data, [key]: text });
    setError({ ...error, [key]: false });
  },
});

/**
 * Typed dates look alike, and a filled field no longer shows its placeholder. So the field's name is above it. The room for
 * the name is always kept, so that nothing moves. A name that is too long for the field stands there from the start.
 */
const NamedInput = ({
  placeholder = '',
  label = placeholder,
  value,
  ...input
}: ComponentProps<typeof PrimaryInput>) => {
  const isLong = placeholder.length * LETTER > useTextRoom();
  return (
    <>
      {placeholder ? (
        <Typography
          type="caption"
          color="neutral_dark"
          mt="8px"
          mb="4px"
          aria-hidden
          style={{ opacity: value || isLong ? 1 : 0 }}
        >
          {placeholder}
        </Typography>
      ) : null}
      <PrimaryInput
        {...input}
        label={label}
        placeholder={isLong ? undefined : placeholder}
        value={value}
        bottomMargin={!placeholder}
      />
    </>
  );
};

/** With this width for each letter, the margins beside the field are counted too. */
const LETTER = 12;
