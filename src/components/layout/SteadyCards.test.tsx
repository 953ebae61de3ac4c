/*
 * Checks where SteadyCards puts a card that gets its height late, when the cards return to their
 * order, and when room kept from an earlier mount closes. Nothing is really laid out: the tests
 * send layout events with chosen heights, and a mocked measure supplies the positions. Fake timers
 * end the page's appearing phase, so a test must wait after the first layouts before it sends a
 * late one.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { prepareReturn } from '@test/comeBack';
import { mountUnder } from '@test/mount';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { StyleSheet, Text, View } from 'react-native';

import { queryClient } from '@/api/queryClient';
import { measure } from '@/design-system/measure';

import { TourScrollView } from '../tour/TourScrollView';
import { SteadyCards } from './SteadyCards';

jest.mock('@/design-system/measure');

/**
 * Made once outside Page, because SteadyCards finds its cards by identity. Five are fewer than the
 * six that useDrawnInSteps draws at first, so all can be laid out right after the mount.
 */
const cards = ['Dicas', 'Pedido', 'Situação', 'Preço', 'Débitos'].map((name) => ({
  name,
  content: <Text>{name}</Text>,
  isFixed: name === 'Dicas',
}));

const Page = () => {
  const { navigate, dispatch } = useNavigation();
  return (
    <TourScrollView>
      <SteadyCards cards={cards} failure="" />
      <View
        testID="leave"
        onTouchStart={() => navigate('Profile')}
        onTouchEnd={() => dispatch(StackActions.popToTop())}
      />
    </TourScrollView>
  );
};

const contentOf = (name: string) => screen.getByText(name, { includeHiddenElements: true }).parent!;

const laidOut = (height: number, width = 350) => ({ nativeEvent: { layout: { width, height } } });

const layOut = (name: string, height: number, width?: number) =>
  fireEvent(contentOf(name), 'layout', laidOut(height, width));

/**
 * Outlasts GLANCE (300) and NEXT_QUESTION (500). The async form also lets the promises of measure
 * settle.
 */
const wait = () => act(() => jest.advanceTimersByTimeAsync(1000));

/** The first two cards have nothing to show yet. */
const open = async () => {
  await mountUnder('Home', <Page />, ['Profile']);
  await layOut('Dicas', 0);
  await layOut('Pedido', 0);
  for (const name of ['Situação', 'Preço', 'Débitos']) await layOut(name, 300); // oxlint-disable-line no-await-in-loop
  await wait();
};

/**
 * Hidden elements are left out, so a fixed card that still waits is missing from the list.
 */
const shown = () => screen.getAllByText(/./).map(({ props }) => props.children);

beforeEach(() => {
  jest.useFakeTimers();
  // The same frame serves for a card's place and for the page, so measureSeen gives 0 + 500 - 0 =
  // 500 for any card.
  jest.mocked(measure).mockResolvedValue({ x: 0, y: 0, width: 390, height: 500 });
});
afterEach(() => jest.useRealTimers());

it('puts what comes late below what the person sees, and into its own place when the page appears again', async () => {
  await open();
  // Of the 500 in sight, Situação leaves 200 and Preço -100. There moveOutOfSight stops, so Pedido
  // lands after Preço.
  await layOut('Pedido', 180);
  await layOut('Dicas', 100);
  expect(shown()).toEqual(['Situação', 'Preço', 'Pedido', 'Débitos']);

  const link = screen.getByTestId('leave');
  await fireEvent(link, 'touchStart');
  // A covered page has no size.
  for (const { name } of cards) await layOut(name, 0, 0); // oxlint-disable-line no-await-in-loop
  await fireEvent(link, 'touchEnd');
  await layOut('Dicas', 100);
  await wait();
  expect(shown()).toEqual(['Dicas', 'Pedido', 'Situação', 'Preço', 'Débitos']);
});

it('moves a card also below another one that comes at the same moment', async () => {
  await mountUnder('Home', <Page />);
  for (const { name } of cards) await layOut(name, name === 'Situação' ? 300 : 0); // oxlint-disable-line no-await-in-loop
  await wait();
  // Both calls share one act, so neither card has settled when the other comes. Pedido passes
  // Situação (500 - 300 = 200), then Débitos (200 - 300 = -100). Preço between them has no height
  // and uses up nothing.
  await act(async () => {
    contentOf('Débitos').props.onLayout(laidOut(300));
    contentOf('Pedido').props.onLayout(laidOut(180));
  });
  await wait();
  expect(shown()).toEqual(['Dicas', 'Situação', 'Preço', 'Débitos', 'Pedido']);
});

it('puts what came late into its own place when the person comes back to the app, unless they had scrolled', async () => {
  const comeBack = prepareReturn();
  await open();
  await layOut('Pedido', 180);
  const asLeft = ['Dicas', 'Situação', 'Preço', 'Pedido', 'Débitos'];
  expect(shown()).toEqual(asLeft);

  const scrollTo = (y: number) =>
    fireEvent(screen.getByTestId('leave').parent!.parent!, 'scroll', { nativeEvent: { contentOffset: { y } } });
  // A scrolled page counts as still in front while the app is away, so no new appearing phase
  // resets the order.
  await scrollTo(700);
  await comeBack();
  await wait();
  expect(shown()).toEqual(asLeft);

  await scrollTo(0);
  await comeBack();
  await wait();
  expect(shown()).toEqual(['Dicas', 'Pedido', 'Situação', 'Preço', 'Débitos']);
});

describe('room of last time that nobody needs', () => {
  const minHeight = (name: string) => StyleSheet.flatten(contentOf(name).parent!.props.style).minHeight;

  /** The first two cards came late, and keep their room. Now they have nothing to show. */
  const openAgain = async (meanwhile?: () => Promise<void>) => {
    await open();
    await layOut('Situação', 900);
    await layOut('Pedido', 180);
    await layOut('Dicas', 100);
    await wait();
    await screen.unmount();

    await meanwhile?.();
    await mountUnder('Home', <Page />, ['Profile']);
    expect(['Dicas', 'Pedido', 'Situação'].map(minHeight)).toEqual([100, 180, 900]);
    await layOut('Dicas', 0);
    await layOut('Pedido', 0);
    for (const name of ['Situação', 'Preço', 'Débitos']) await layOut(name, 300); // oxlint-disable-line no-await-in-loop
  };

  it('closes once the page has loaded', async () => {
    await openAgain();
    await wait();
    await wait();
    expect(['Dicas', 'Pedido', 'Situação'].map(minHeight)).toEqual([0, 0, 0]);
  });

  it('closes only out of sight if the person has touched the page', async () => {
    await openAgain();
    await fireEvent(screen.getByTestId('leave').parent!, 'pointerDown');
    await wait();
    await wait();
    // After a touch, mayShrink compares sizes. The rooms of 100 and 180 end within the 500 in
    // sight, so they stay. Situação's 900 reach beyond it, and the two cards below still fill 600,
    // so the page can't become too short.
    expect(['Dicas', 'Pedido', 'Situação'].map(minHeight)).toEqual([100, 180, 0]);
  });

  it('waits for another try after a failure, and is there again the next time', async () => {
    // prefetchQuery doesn't throw, but leaves the query in its error state for the next mount to
    // find.
    await openAgain(() => queryClient.prefetchQuery({ queryKey: ['orders'], queryFn: () => Promise.reject(Error()) }));
    for (let second = 0; second < 3; second += 1) await wait(); // oxlint-disable-line no-await-in-loop
    expect(minHeight('Pedido')).toBe(180);
    await wait();
    await wait();
    expect(minHeight('Pedido')).toBe(0);

    await screen.unmount();
    await mountUnder('Home', <Page />, ['Profile']);
    // Closing after the failure hasn't replaced the remembered 180.
    expect(minHeight('Pedido')).toBe(180);
  });

  it('is not kept for a failure that the person has mended with a press', async () => {
    await queryClient.prefetchQuery({ queryKey: ['vehicleDebits'], queryFn: () => Promise.reject(Error()) });
    await open();
    await fireEvent(screen.getByTestId('leave').parent!, 'pointerDown');
    await layOut('Débitos', 100);
    await wait();
    expect(minHeight('Débitos')).toBe(0);
  });
});
