import type { ControlledFieldDescriptor } from '@/components/forms/controlledFields';
import { RenderControlledFieldList } from '@/components/forms/RenderControlledFieldList';
import { Box, Link, Row, SpaceY } from '@/design-system';
import { useHasLittleRoom } from '@/design-system/useAppWidth';

import { usePaymentFormContext } from '../order/PaymentContext';

export type PaymentField = ControlledFieldDescriptor & {
  /** Its share of the row's width, where they aren't even. */
  flex?: number;
};

/** A field, or some of them side by side. */
export type PaymentFormRow = PaymentField | PaymentField[];

/** Draws a payment form that is written as data. */
export const PaymentFormRenderer = ({ form }: { form: PaymentFormRow[] }) => {
  const fields = form.flat();
  // Large texts need the whole width.
  const rows = useHasLittleRoom() ? fields : form;
  /** The keyboard's "next" leads through the rows. */
  const nextOf = (field: PaymentField) =>
    fields.slice(fields.indexOf(field) + 1).find(({ _type }) => _type === 'input')?.name;

  return (
    <SpaceY y="24px">
      {rows.map((row) => {
        const [first, ...others] = [row].flat();
        return (
          <Row key={first?.name} style={{ gap: 16 }}>
            {[first!, ...others].map((field) => (
              <FieldInRow
                key={field.name}
                nextField={nextOf(field)}
                {...field}
                flex={others.length > 0 ? field.flex : 1}
              />
            ))}
          </Row>
        );
      })}
    </SpaceY>
  );
};

const FieldInRow = ({ flex = 1, ...field }: PaymentField & { nextField?: string }) => (
  <Box flex={flex}>
    <RenderControlledFieldList items={[field as ControlledFieldDescriptor]} />
    {field.name === OWNER_DOCUMENT && <WhyOwnerDocument />}
  </Box>
);

export const OWNER_DOCUMENT = 'vehicle.vehicleOwnerDocument';

const WhyOwnerDocument = () => {
  const { turnInfoDrawerOn } = usePaymentFormContext();
  const explain = () =>
    turnInfoDrawerOn(
      'Tarvio, por que você precisa desse dado?',
      'Precisamos saber o CPF do proprietário do veículo para emitir o CRLV corretamente.',
    );
  return (
    <Box mt="8px" alignItems="flex-start">
      <Link text="Por que pedimos isso?" icon="Ajuda" type="DARK" onPress={explain} />
    </Box>
  );
};
