import type { ComponentType } from 'react';

import { type BoxProps, SpaceY } from '@/design-system';

import type { ControlledFieldDescriptor } from './controlledFields';
import { ControlledQuizRadio } from './ControlledQuizRadio';
import { ExperimentalControlledDropdown } from './ExperimentalControlledDropdown';
import { ExperimentalControlledInput } from './ExperimentalControlledInput';
import { ExperimentalControlledSearchableSelect } from './ExperimentalControlledSearchableSelect';
import { InputEdit } from './InputEdit';
import { ServedSelect } from './ServedSelect';

type FieldListProps = BoxProps & { items: readonly ControlledFieldDescriptor[]; y?: string | number };

const components = {
  input: ExperimentalControlledInput,
  dropdown: ExperimentalControlledDropdown,
  searchableSelect: ExperimentalControlledSearchableSelect,
  servedSelect: ServedSelect,
  radio: ControlledQuizRadio,
  inputEdit: InputEdit,
};

/** Draws a form that is written as data. It needs a `FormProvider` around it. */
export const RenderControlledFieldList = ({ items, ...column }: FieldListProps) => {
  const shown = items.filter(({ hidden }) => !hidden);
  return (
    <SpaceY {...column}>
      {shown.map(({ _type, hidden: _, ...field }, index) => {
        const Field = ('Component' in field ? field.Component : components[_type as keyof typeof components]) as
          | ComponentType<object>
          | undefined;
        const nextField = shown.slice(index + 1).find(isField)?.name;
        return Field && <Field key={field.name} {...{ nextField, ...field }} />;
      })}
    </SpaceY>
  );
};

/** True if the keyboard's "next" can lead to this field. */
const isField = ({ _type, ...field }: ControlledFieldDescriptor) =>
  _type === 'custom' ? 'isTextField' in field : !('disabled' in field && field.disabled);
