import { mount } from '@test/mount';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import type { SearchListScreenParams } from '@/navigation/routes';

const sections = [
  { section: 'Mais usados', data: [{ label: 'Banco do Povo', value: '901' }] },
  {
    section: 'Todos',
    data: [
      { label: 'Banco de São Paulo', value: '902' },
      { label: 'Banco das Águas', value: '903' },
    ],
  },
];

// A function in the params returns the choice. The navigation library warns about functions there.
beforeEach(() => jest.spyOn(console, 'warn').mockImplementation());

const open = async (params: Partial<SearchListScreenParams> = {}) => {
  const onChange = jest.fn();
  const search = { title: 'Banco', options: sections, searchLabel: 'Qual é o seu banco?', onChange, ...params };
  await mount('SearchableSelectStack', { screen: 'SearchListScreen', params: search });
  return { onChange, field: await screen.findByLabelText('Qual é o seu banco?') };
};

it('shows the options that hold the typed text, and only the headings that still have some', async () => {
  const { field } = await open();
  expect(screen.getByText('Mais usados')).toBeOnTheScreen();

  await fireEvent.changeText(field, ' SÃO ');
  expect(screen.getByText('Banco de São Paulo')).toBeOnTheScreen();
  expect(screen.queryByText('Banco das Águas')).toBeNull();
  expect(screen.queryByText('Mais usados')).toBeNull();

  await fireEvent.changeText(field, 'banco-das aguas');
  expect(screen.getByText('Banco das Águas')).toBeOnTheScreen();

  await fireEvent.changeText(field, 'xyz');
  expect(screen.getByText('Resultado não encontrado')).toBeOnTheScreen();
});

it('hands over one choice, however often it is tapped, and goes on', async () => {
  const { onChange } = await open({ navigateTo: 'LoginPhone' });
  const option = screen.getByText('Banco das Águas');
  await fireEvent.press(option);
  await fireEvent.press(option);

  expect(onChange.mock.calls).toEqual([['903', { label: 'Banco das Águas', value: '903' }]]);
  await waitFor(() => expect(screen.getByLabelText('DDD')).toBeOnTheScreen());
});

it('offers an answer of its own where nothing matches', async () => {
  const { field, onChange } = await open({
    notFoundOption: { label: 'Outro banco', value: '0' },
    navigateTo: 'LoginPhone',
  });
  expect(screen.queryByText('Outro banco')).toBeNull();
  await fireEvent.changeText(field, 'xyz');
  await fireEvent.press(screen.getByText('Outro banco'));
  expect(onChange).toHaveBeenCalledWith('0', { label: 'Outro banco', value: '0' });
});
