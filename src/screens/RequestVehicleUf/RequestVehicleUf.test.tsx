import { mount } from '@test/mount';
import { fireEvent, screen } from '@testing-library/react-native';

const OPTIONS = [
  { label: 'São Paulo', value: 'SP' },
  { label: 'Paraná', value: 'PR' },
];

it('goes on with the state that was chosen last', async () => {
  await mount('RequestVehicleUf', { options: OPTIONS });
  const next = await screen.findByRole('button', { name: 'Próximo' });
  expect(next).toBeDisabled();

  await fireEvent.press(screen.getByRole('radio', { name: 'São Paulo' }));
  await fireEvent.press(screen.getByRole('radio', { name: 'Paraná' }));
  expect(screen.getByRole('radio', { name: 'São Paulo' })).not.toBeChecked();
  expect(screen.getByRole('radio', { name: 'Paraná' })).toBeChecked();
  expect(next).toBeEnabled();
});

it('offers nothing where no states came', async () => {
  await mount('RequestVehicleUf');
  expect(await screen.findByRole('button', { name: 'Próximo' })).toBeDisabled();
  expect(screen.queryByRole('radio')).toBeNull();
});
