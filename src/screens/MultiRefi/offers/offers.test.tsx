import { press } from '@test/actions';
import { signInWithSimulation } from '@test/loans';
import { mount } from '@test/mount';
import { screen } from '@testing-library/react-native';

it('shows each lender’s offers for a term', async () => {
  await signInWithSimulation();
  await mount('MultiRefiStack', { screen: 'MultiRefiQuotations' });
  await press('48x', 'radio');
  expect(await screen.findAllByRole('button', { name: /48 parcelas de/ })).toHaveLength(2);
});
