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

/** Draws what it likes, and gets the whole entry as its props. */
type CustomField = {
  _type: 'custom';
  name: string;
  required?: boolean;
  /** The keyboard's "next" leads here too. */
  isTextField?: true;
  Component: ComponentType<never>;
} & Record<string, unknown>;

type Items = readonly ControlledFieldDescriptor[];

/** What isn't drawn can't be mended or filled, so it holds nothing up. */
const drawn = (items: Items) => items.filter(({ hidden }) => !hidden);

export const hasErrorsOnInputs = (items: Items, errors: FieldErrors) =>
  drawn(items).some(({ name }) => getDeepVal(errors, name));

/** Whether every required field holds something. The getter is the form's `getValues`. */
export const hasAllRequiredFieldsFilled = (items: Items, getter: (names: string[]) => unknown[]) => {
  const required = drawn(items).filter((item) => item.required);
  const values = getter(required.map(({ name }) => name));
  return required.every((item, index) => isFilled(item, values[index]));
};

/** "Não" is an answer, and so is the zero of a list of options; the zero of an amount is none. */
const isFilled = ({ _type }: ControlledFieldDescriptor, value: unknown) =>
  value === false ||
  (['dropdown', 'searchableSelect', 'servedSelect', 'radio'].includes(_type)
    ? value !== null && value !== undefined && value !== ''
    : Boolean(value));

/**
 * Whether every required field holds something, from moment to moment. The caller draws again only when that changes, not
 * with every key.
 */
export const useIsComplete = (items: Items) => {
  const { getValues, subscribe } = useFormContext();
  // Not `useWatch`: it misses what fields fill in by themselves as they appear.
  return useSyncExternalStore(
    (callback) => subscribe({ formState: { values: true }, callback }),
    () => hasAllRequiredFieldsFilled(items, getValues),
  );
};

/** Whether a form's button may be pressed. */
export const useCanSubmit = (items: Items) => {
  const isComplete = useIsComplete(items);
  return !hasErrorsOnInputs(items, useFormState().errors) && isComplete;
};
