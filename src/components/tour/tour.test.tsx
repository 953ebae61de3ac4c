import { act, render, screen, userEvent } from '@testing-library/react-native';
import { Text } from 'react-native';

import { measure } from '@/design-system/measure';
import { reportError } from '@/platform/crashReporter';

import { AttachStep } from './AttachStep';
import { placeTip } from './placeTip';
import { SpotlightTourProvider } from './SpotlightTourProvider';
import { Align, Position, type SpotlightTour, type SpotlightTourStep } from './tour';
import { TourTip } from './TourTip';

jest.mock('@/design-system/measure');
jest.mock('@/platform/crashReporter');

const TARGET = { x: 16, y: 300, width: 358, height: 100 };

const stepOf = (title: string): SpotlightTourStep => ({
  position: Position.TOP,
  render: (step) => <TourTip {...step} title={title} />,
});

const steps = ['Débitos', 'IPVA', 'Total'].map(stepOf);

/** Opens a screen that has only the first `targets` of the tour's targets. */
const openTour = async (targets = 3) => {
  let tour: SpotlightTour;
  await render(
    <SpotlightTourProvider>
      {(current) => {
        tour = current;
        return Array.from({ length: targets }, (_, index) => (
          <AttachStep key={index} groups={[{ id: 'ipva', index }]}>
            <Text>Alvo</Text>
          </AttachStep>
        ));
      }}
    </SpotlightTourProvider>,
  );
  return { now: () => tour, start: (list = steps) => act(() => tour.start(list, 'ipva')) };
};

/** Short steps, because the screen is drawn again only between them. */
const wait = async (time = 1000) => {
  for (let past = 0; past < time; past += 250) await act(() => jest.advanceTimersByTimeAsync(250)); // oxlint-disable-line no-await-in-loop
};

const press = async (name: string) => {
  await userEvent.setup({ advanceTimers: jest.advanceTimersByTime }).press(screen.getByRole('button', { name }));
  await wait();
};

const ways = () => screen.queryAllByRole('button').map((button) => (button.children[0] as typeof button).children[0]);

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(measure).mockResolvedValue(TARGET);
});
afterEach(() => jest.useRealTimers());

it('walks from target to target, with a way out on each', async () => {
  const { now, start } = await openTour();
  await start();
  await wait();
  expect(screen.getByText('Débitos')).toBeOnTheScreen();
  expect(ways()).toEqual(['Sair', 'Me conte mais']);

  await press('Me conte mais');
  expect(screen.getByText('IPVA')).toBeOnTheScreen();
  expect(ways()).toEqual(['Sair', 'Anterior', 'Próximo']);

  await press('Próximo');
  expect(ways()).toEqual(['Anterior', 'Finalizar']);
  await press('Anterior');
  expect(screen.getByText('IPVA')).toBeOnTheScreen();

  await press('Sair');
  expect(ways()).toEqual([]);
  expect(now()).toMatchObject({ canStart: true, groupId: 'ipva' });
});

it('waits for a target that has no place yet, and ends where there is none', async () => {
  const { now, start } = await openTour(2);
  jest.mocked(measure).mockResolvedValueOnce({ x: 0, y: 0, width: 0, height: 0 });
  await start();
  await wait();
  expect(screen.getByText('Débitos')).toBeOnTheScreen();

  await press('Me conte mais');
  await press('Próximo');
  await wait(3000);
  expect(ways()).toEqual([]);
  expect(now().canStart).toBe(true);
});

it('follows a target that something above it pushes down', async () => {
  const { now, start } = await openTour();
  await start();
  await wait();
  jest.mocked(measure).mockResolvedValue({ ...TARGET, y: 420 });
  await wait();
  expect(now()).toMatchObject({ isPointing: true, spot: { y: 420 } });
});

it('stays at a step when the next one could not be prepared', async () => {
  const { now, start } = await openTour();
  const before = jest.fn().mockRejectedValue(new Error('Sem conexão'));
  await start([steps[0]!, { ...steps[1]!, before }]);
  await wait();

  await act(async () => {
    const moved = now().next();
    await Promise.all([expect(moved).rejects.toThrow('Sem conexão'), jest.advanceTimersByTimeAsync(1000)]);
  });
  expect(now()).toMatchObject({ current: 0, isPointing: true });

  await press('Me conte mais');
  expect(reportError).toHaveBeenCalledTimes(1);
  expect(now()).toMatchObject({ current: 0, isPointing: true });
});

it.each([
  ['above the target', { position: Position.TOP }, TARGET, { left: 95, top: 180 }],
  ['below it', { position: Position.BOTTOM }, TARGET, { left: 95, top: 395 }],
  [
    'on the screen, though the target is at its edge',
    { position: Position.TOP },
    { ...TARGET, y: 40, width: 40 },
    { left: 0, top: 0 },
  ],
  [
    'in the middle of the screen',
    { position: Position.TOP, alignTo: Align.SCREEN },
    { ...TARGET, width: 40 },
    { left: 95, top: 180 },
  ],
])('puts the tip %s', (_, step, spot, place) => {
  const layer = { x: 0, y: 0, width: 390, height: 844 };
  expect(placeTip({ spot, layer, step, tip: { width: 200, height: 120 } })).toEqual(place);
});
