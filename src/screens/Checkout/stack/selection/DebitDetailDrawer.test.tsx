import { mountUnder } from '@test/mount';
import { screen } from '@testing-library/react-native';

import type { Debit } from '@/api/debits/debits';

import { DebitDetailDrawer } from './DebitDetailDrawer';

it.each([
  ['05/03/2024 10:32', '05/03/2024'],
  ['2024-03-05', '05/03/2024'],
  ['2024-03-05T00:00:00.000Z', '05/03/2024'],
  ['2024-03-05T02:30:00Z', '04/03/2024'],
])('tells on which day somebody was fined: %s', async (data_hora, day) => {
  const debit = { id: '1', description: 'Estacionar na calçada', amount: 19_523, data_hora } as unknown as Debit;
  await mountUnder('CheckoutStack', <DebitDetailDrawer debit={debit} handleCloseDrawer={() => undefined} />);
  expect(screen.getByText(day)).toBeOnTheScreen();
});
