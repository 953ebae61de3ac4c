import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { plainScreen } from './lazyScreen';

const Ready = () => <Text>Pronto</Text>;
const failing = (times: number) => {
  const load = jest.fn(async () => Ready);
  for (let time = 0; time < times; time++) load.mockRejectedValueOnce(new Error('Network Error'));
  return load;
};

it('opens although its code couldn’t be fetched ahead', async () => {
  const Screen = plainScreen('Profile', failing(1));
  await Screen.preload();
  await render(<Screen />);
  expect(await screen.findByText('Pronto')).toBeOnTheScreen();
});

it('lets the person try again where the code can’t be fetched', async () => {
  const Screen = plainScreen('Profile', failing(2));
  await Screen.preload();
  await render(<Screen />);
  await fireEvent.press(await screen.findByText('Tentar de novo'));
  expect(await screen.findByText('Pronto')).toBeOnTheScreen();
});
