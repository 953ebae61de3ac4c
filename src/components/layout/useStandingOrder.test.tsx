import { mountUnder } from '@test/mount';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text, View } from 'react-native';

import { useStandingOrder } from './useStandingOrder';

const cards = ['Preço', 'Documento', 'Guincho', 'Cadastro'].map((name) => ({ name }));

const Page = () => {
  const { ordered, note } = useStandingOrder(cards, 'Guincho');
  return ordered.map(({ name }) => (
    <View key={name} onLayout={({ nativeEvent }) => note(name, nativeEvent.layout.height > 0)}>
      <Text>{name}</Text>
    </View>
  ));
};

const layOut = (name: string, height: number) =>
  fireEvent(screen.getByText(name).parent!, 'layout', { nativeEvent: { layout: { height } } });
const shown = () => screen.getAllByText(/./).map(({ props }) => props.children);

it('lets what comes late come below what can be pressed by then, in the order in which it comes', async () => {
  jest.useFakeTimers();
  await mountUnder('Vehicle', <Page />);
  await layOut('Guincho', 80);
  expect(shown()).toEqual(['Preço', 'Documento', 'Guincho', 'Cadastro']);
  await act(() => jest.advanceTimersByTime(1000));
  await layOut('Documento', 60);
  await layOut('Preço', 60);
  expect(shown()).toEqual(['Guincho', 'Documento', 'Preço', 'Cadastro']);
  jest.useRealTimers();
});
