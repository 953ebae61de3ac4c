import { Row, Tip } from '@/design-system';

/** Marks a debit that somebody has paid, while the payment is still in process. */
export const InProcessDebitTag = () => (
  <Row justifyContent="space-between" my="4px">
    <Tip type="INFO" text="Em processamento" />
  </Row>
);
