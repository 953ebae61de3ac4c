import { PrimaryInput } from '../forms/PrimaryInput';

type LicenseField<Key extends string> = {
  key: Key;
  /** What all fields of the form hold, and which of them are marked as wrong. */
  data: Record<Key, string>;
  error: Partial<Record<Key, boolean>>;
  setValue: (data: Record<Key, string>) => void;
  setError: (error: Partial<Record<Key, boolean>>) => void;
  errorMsg?: string;
  placeholder: string;
  /** What the field is called where the placeholder doesn't say. */
  label?: string;
};

/** Keeps the day as it is typed, dd/mm/yyyy. */
export const customDatetimeInput = <Key extends string>({ key, ...field }: LicenseField<Key>) => (
  <PrimaryInput key={key} {...bind(key, field)} {...DATE} />
);

export const customTextInput = <Key extends string>({ key, ...field }: LicenseField<Key>) => (
  <PrimaryInput key={key} {...bind(key, field)} />
);

export const customNumberInput = <Key extends string>({ key, ...field }: LicenseField<Key>, maxLength?: number) => (
  <PrimaryInput key={key} {...bind(key, field)} keyboardType="number-pad" maxLength={maxLength} />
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
  placeholder,
  label,
  bottomMargin: true,
  onChangeText: (text: string) => {
    setValue({ ...data, [key]: text });
    setError({ ...error, [key]: false });
  },
});
