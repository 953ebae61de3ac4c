import { act, render, screen } from '@testing-library/react-native';

import { AnimatedLoader } from './AnimatedLoader';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** Short steps, because the screen is drawn again only between them. */
const wait = async (time: number) => {
  for (let past = 0; past < time; past += 50) await act(() => jest.advanceTimersByTime(50)); // oxlint-disable-line no-await-in-loop
};

const stepsString = ['Buscando dados do seu veículo', 'Analisando as informações da placa'];
const close = jest.fn();
beforeEach(() => close.mockClear());
const loader = { stepsString, onRequestClose: close };

it('shows the texts in turn, and a bar that never fills by itself', async () => {
  await render(<AnimatedLoader {...loader} isVisible />);
  expect(screen.getByText(stepsString[0]!)).toBeOnTheScreen();
  await wait(4000);
  expect(screen.getByText(stepsString[1]!)).toBeOnTheScreen();
  await wait(3600);
  expect(screen.getByText(stepsString[0]!)).toBeOnTheScreen();

  await act(() => jest.advanceTimersByTime(120_000));
  expect(screen.getByLabelText('Progresso').props['aria-valuenow']).toBeLessThanOrEqual(88);
});

it.each([
  ['a success, which wins over an error', { success: true, error: true }, 'Tudo certo!'],
  ['an error', { error: true }, 'Ops! Algo deu errado...'],
  ['neither', {}, undefined],
])('ends with %s, then tells its caller once', async (_, end, text) => {
  const { rerender } = await render(<AnimatedLoader {...loader} isVisible />);
  await rerender(<AnimatedLoader {...loader} {...end} isVisible={false} />);
  await wait(400);
  if (text) expect(screen.getByText(text)).toBeOnTheScreen();
  expect(close).not.toHaveBeenCalled();

  await wait(1000);
  expect(close).toHaveBeenCalledTimes(1);
  expect(screen.queryByLabelText('Progresso')).toBeNull();
});

it('covers what is done until the next page is there', async () => {
  const { rerender } = await render(<AnimatedLoader {...loader} leadsOn isVisible />);
  await rerender(<AnimatedLoader {...loader} leadsOn success isVisible={false} />);
  await wait(1200);
  expect(close).toHaveBeenCalledTimes(1);
  expect(screen.getByText('Tudo certo!')).toBeOnTheScreen();
  await wait(600);
  expect(close).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Tudo certo!')).toBeNull();
});

it.each([{ success: true }, { error: true }])('leads on from %o also where the work was never seen', async (end) => {
  const { rerender } = await render(<AnimatedLoader {...loader} leadsOn isVisible={false} />);
  await rerender(<AnimatedLoader {...loader} leadsOn {...end} isVisible={false} />);
  await wait(3000);
  expect(close).toHaveBeenCalledTimes(1);
});

it('ends first, then shows again, when the work starts anew meanwhile', async () => {
  const { rerender } = await render(<AnimatedLoader {...loader} isVisible />);
  await wait(4000);
  await rerender(<AnimatedLoader {...loader} success isVisible={false} />);
  await wait(400);
  await rerender(<AnimatedLoader {...loader} isVisible />);
  expect(screen.getByText('Tudo certo!')).toBeOnTheScreen();
  await wait(1000);
  expect(close).toHaveBeenCalledTimes(1);
  expect(screen.getByText(stepsString[0]!)).toBeOnTheScreen();
});

it('is not there until it is needed', async () => {
  await render(<AnimatedLoader {...loader} isVisible={false} />);
  await wait(2000);
  expect(screen.queryByLabelText('Progresso')).toBeNull();
  expect(close).not.toHaveBeenCalled();
});
