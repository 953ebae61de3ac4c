import { type ComponentType, useSyncExternalStore } from 'react';
import { type FieldErrors, useFormContext, useFormState } from 'react-hook-form';

import { getDeepVal } from '@/utils/nested';

import type { ControlledQuizRadioProps } from './ControlledQuizRadio';
import type { ControlledDropdownProps } from './ExperimentalControlledDropdown';
import type { ControlledInputProps } from './ExperimentalControlledInput';
import type { ControlledSearchableSelectProps } from './ExperimentalControlledSearchableSelect';
import type { InputEditProps } from './InputEdit';
import type { ServedSelectProps } from './ServedSelect';

/** One entry of a form that is written as data. */
export type ControlledFieldDescriptor = { hidden?: boolean } & (
  | ({ _type: 'input' } & ControlledInputProps)
  | ({ _type: 'dropdown' } & ControlledDropdownProps)
  | ({ _type: 'searchableSelect' } & ControlledSearchableSelectProps)
  | ({ _type: 'servedSelect' } & ServedSelectProps)
  | ({ _type: 'radio' } & ControlledQuizRadioProps)
  | ({ _type: 'inputEdit' } & InputEditProps)
  | CustomField
);

/** A field with its own component, which gets the whole entry as its props. */
type CustomField = {
  _type: 'custom';
  name: string;
  required?: boolean;
  /** The keyboard's "next" also leads to this field. */
  isTextField?: true;
  Component: ComponentType<never>;
} & Record<string, unknown>;

type Items = readonly ControlledFieldDescriptor[];

/** Hidden fields can't be corrected or filled, so they don't block the form. */
const drawn = (items: Items) => items.filter(({ hidden }) => !hidden);

export const hasErrorsOnInputs = (items: Items, errors: FieldErrors) =>
  drawn(items).some(({ name }) => getDeepVal(errors, name));

/** True if every required field has a value. `getter` is the form's `getValues`. */
export const hasAllRequiredFieldsFilled = (items: Items, getter: (names: string[]) => unknown[]) => {
  const required = drawn(items).filter((item) => item.required);
  const values = getter(required.map(({ name }) => name));
  return required.every((item, index) => isFilled(item, values[index]));
};

/** "Não" is an answer. Zero is an answer in a list of options, but not as an amount. */
const isFilled = ({ _type }: ControlledFieldDescriptor, value: unknown) =>
  value === false ||
  (['dropdown', 'searchableSelect', 'servedSelect', 'radio'].includes(_type)
    ? value !== null && value !== undefined && value !== ''
    : Boolean(value));

/** True while every required field has a value. The caller is drawn again only when that changes, not at each key. */
export const useIsComplete = (items: Items) => {
  const { getValues, subscribe } = useFormContext();
  // `useWatch` misses values that fields set by themselves when they appear.
  return useSyncExternalStore(
    (callback) => subscribe({ formState: { values: true }, callback }),
    () => hasAllRequiredFieldsFilled(items, getValues),
  );
};

/** True if the form's button may be pressed. */
export const useCanSubmit = (items: Items) => {
  const isComplete = useIsComplete(items);
  return !hasErrorsOnInputs(items, useFormState().errors) && isComplete;
};
