import { mount, signIn } from '@test/mount';
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { queryClient } from '@/api/queryClient';
import { ModalLayer } from '@/design-system/ModalLayer';

import { type DrawerRegistration, useDrawersManager } from './drawersManager';
import { openByItself } from './openByItself';

const calls: string[] = [];

const drawer = (name: string, fields?: Partial<DrawerRegistration>): DrawerRegistration => ({
  name,
  component: <Text>{`Gaveta ${name}`}</Text>,
  screens: ['Home'],
  onOpen: () => calls.push(`abre ${name}`),
  onClose: () => calls.push(`fecha ${name}`),
  ...fields,
});

const openManager = async () => {
  const { result } = await renderHook(() => useDrawersManager());
  await signIn();
  await mount('TabOutlet');
  return result;
};

beforeEach(() => calls.splice(0));

it('shows one drawer at a time, and closes it when the person asks', async () => {
  const manager = await openManager();
  await act(() => manager.current.registerDrawer([drawer('A'), drawer('B')]));
  await act(() => manager.current.openDrawer('A', 'Home'));
  expect(await screen.findByText('Gaveta A')).toBeOnTheScreen();

  await act(() => manager.current.openDrawer('B', 'Home'));
  await act(() => manager.current.openDrawer('Desconhecida', 'Home'));
  expect(screen.queryByText('Gaveta A')).toBeNull();

  await fireEvent.press(screen.getByRole('button', { name: 'Fechar' }));
  expect(screen.queryByText('Gaveta B')).toBeNull();
  await act(() => manager.current.closeDrawer());
  expect(calls).toEqual(['abre A', 'fecha A', 'abre B', 'fecha B']);
});

it('opens a due drawer by itself, one a visit, and none on a screen that was left before its time', async () => {
  const manager = await openManager();
  const due = { shouldShow: true, delayToOpen: 3000 };
  jest.useFakeTimers();
  const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
  const visit = (name: string) => act(() => manager.current.setCurrentDrawerScreen(name));

  await visit('');
  await act(() => manager.current.registerDrawer([drawer('A', due), drawer('B', due)]));
  await visit('Home');
  await wait(2000);
  await visit('');
  await wait(2000);
  expect(manager.current.currentDrawer).toBeUndefined();

  await visit('Home');
  await wait(3000);
  expect(manager.current.currentDrawer?.name).toBe('A');
  await act(() => manager.current.registerDrawer([drawer('A', { ...due, shouldShow: false })]));
  expect(manager.current.currentDrawer?.name).toBe('A');

  await act(() => manager.current.closeDrawer());
  await wait(5000);
  expect(manager.current.currentDrawer).toBeUndefined();
  await visit('');
  await visit('Home');
  await wait(3000);
  expect(calls).toEqual(['abre A', 'fecha A', 'abre B']);
  jest.useRealTimers();
});

it('opens nothing more on the visit that a screen of its own has interrupted', async () => {
  const manager = await openManager();
  jest.useFakeTimers();
  const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
  const visit = (name: string) => act(() => manager.current.setCurrentDrawerScreen(name));
  await visit('');
  await visit('Home');
  await act(() => {
    openByItself('tela', { screens: ['Home'], open: () => manager.current.setCurrentDrawerScreen('') });
    manager.current.registerDrawer([drawer('A', { shouldShow: true })]);
  });
  await wait(5000);
  await visit('Home');
  await wait(5000);
  expect(calls).toEqual([]);

  await visit('');
  await visit('Home');
  await wait(5000);
  expect(calls).toEqual(['abre A']);
  jest.useRealTimers();
});

it('keeps a due drawer back while something else is open', async () => {
  const manager = await openManager();
  jest.useFakeTimers();
  const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
  await act(() => manager.current.setCurrentDrawerScreen(''));
  await act(() => manager.current.setCurrentDrawerScreen('Home'));
  await act(() => manager.current.registerDrawer([drawer('A', { shouldShow: true, delayToOpen: 3000 })]));
  await wait(2000);
  const dialog = await render(<ModalLayer>{null}</ModalLayer>);
  await wait(9000);
  expect(calls).toEqual([]);

  await dialog.unmount();
  await wait(2000);
  expect(calls).toEqual([]);
  await wait(1000);
  expect(calls).toEqual(['abre A']);
  jest.useRealTimers();
});

it('opens nothing over Home before it is known whether the app must be updated', async () => {
  const manager = await openManager();
  await act(() => manager.current.setCurrentDrawerScreen(''));
  jest.useFakeTimers();
  const wait = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
  queryClient.removeQueries({ queryKey: ['app-version'] });
  const check = new Promise((answer) => setTimeout(answer, 5000, {}));
  void queryClient.fetchQuery({ queryKey: ['app-version'], queryFn: () => check });

  await act(() => manager.current.registerDrawer([drawer('A', { shouldShow: true, delayToOpen: 1000 })]));
  await act(() => manager.current.setCurrentDrawerScreen('Home'));
  await wait(4500);
  expect(manager.current.currentDrawer).toBeUndefined();
  await wait(1500);
  expect(manager.current.currentDrawer?.name).toBe('A');
  jest.useRealTimers();
});
