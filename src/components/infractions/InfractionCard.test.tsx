import { fireEvent, render, screen } from '@testing-library/react-native';

import { InfractionCard } from './InfractionCard';

const fine = { type: 'GRAVE', score: 5, description: 'Estacionar na calçada', date: '05/03/2023', time: '14:07' };

it('tells nothing until it is told to', async () => {
  await render(<InfractionCard {...fine} />);
  for (const text of ['--', '--/--/----', '--:--']) expect(screen.getByText(text)).toBeOnTheScreen();
  expect(screen.queryByText(/Grave|Estacionar|05|14:07|Ver detalhes/)).toBeNull();
});

it('shows a fine and leads to its details', async () => {
  const onPressMoreDetails = jest.fn();
  await render(<InfractionCard {...fine} shouldHideInfos={false} onPressMoreDetails={onPressMoreDetails} />);
  for (const text of ['Multa Grave', '05', fine.description, fine.date, fine.time]) {
    expect(screen.getByText(text)).toBeOnTheScreen();
  }
  await fireEvent.press(screen.getByText('Ver detalhes'));
  expect(onPressMoreDetails).toHaveBeenCalled();
});

it('has neutral words and colours for a severity that nobody knows', async () => {
  await render(<InfractionCard type="NOVA" score={3} shouldHideInfos={null} />);
  expect(screen.getByText('Multa')).toBeOnTheScreen();
});
