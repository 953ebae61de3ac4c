import { Row, Tip } from '@/design-system';

/** Somebody has paid the debit, and the payment is on its way. */
export const InProcessDebitTag = () => (
  <Row justifyContent="space-between" my="4px">
    <Tip type="INFO" text="Em processamento" />
  </Row>
);
