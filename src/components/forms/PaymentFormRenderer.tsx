import { type ReactNode, use } from 'react';
import type { FieldValues, Path } from 'react-hook-form';

import { Box, Row, SpaceY } from '@/design-system';
import { useHasLittleRoom } from '@/design-system/useAppWidth';

import type { ControlledFieldDescriptor } from './controlledFields';
import { FormMemory } from './FormMemory';
import { RenderControlledFieldList } from './RenderControlledFieldList';

export type PaymentField = ControlledFieldDescriptor & {
  /** The field's share of the row's width, if the shares differ. */
  flex?: number;
  /** Shown under the field. */
  below?: ReactNode;
};

/** One field, or several fields side by side. */
export type PaymentFormRow = PaymentField | PaymentField[];

/** A row of a form with these values. The compiler rejects a field whose name isn't among them. */
export type RowOf<Values extends FieldValues> = FieldOf<Values> | FieldOf<Values>[];

export type FieldOf<Values extends FieldValues> = PaymentField & { name: Path<Values> };

export const isText = ({ _type, ...field }: PaymentField) => _type === 'input' || 'isTextField' in field;

type PaymentFormProps = {
  form: readonly PaymentFormRow[];
  /** The first field after this form. The keyboard's "next" leads there from the last field. */
  next?: string;
};

/** Draws a form that is written as data. Some of its fields are side by side. */
export const PaymentFormRenderer = ({ form, next }: PaymentFormProps) => {
  const fields = form.flat().filter(({ hidden }) => !hidden);
  const { turn } = use(FormMemory);
  // Large texts need the whole width.
  const rows = useHasLittleRoom() ? fields : form;
  /** The field to which the keyboard's "next" leads. */
  const nextOf = (former: PaymentField) => fields.slice(fields.indexOf(former) + 1).find(isText)?.name ?? next;
  const hasCpf = fields.some((field) => 'type' in field && field.type === 'cpf');

  return (
    <SpaceY y="24px">
      {rows.map((row) => {
        const [first, ...others] = [row].flat().filter(({ hidden }) => !hidden);
        return first ? (
          <Row key={first.name} style={{ gap: 16 }}>
            {[first, ...others].map((field) => (
              <FieldInRow
                // A password manager may be filling in the texts beside a CPF. It would lose a field that is drawn anew.
                key={hasCpf && isText(field) ? field.name : `${field.name} ${turn}`}
                nextField={nextOf(field)}
                {...field}
                flex={others.length > 0 ? field.flex : 1}
              />
            ))}
          </Row>
        ) : null;
      })}
    </SpaceY>
  );
};

const FieldInRow = ({ flex = 1, below, ...field }: PaymentField & { nextField?: string }) => (
  <Box flex={flex}>
    <RenderControlledFieldList items={[field as ControlledFieldDescriptor]} />
    {below}
  </Box>
);
