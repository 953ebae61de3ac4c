import { mountUnder, signIn } from '@test/mount';
import { act, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { useUser } from '@/hooks/user/useUser';
import { store } from '@/store/store';

import { PieceBoundary } from './PieceBoundary';

const Initial = () => <Text>{useUser().data.user.name!.charAt(0)}</Text>;

it('gives a piece that failed another chance once there are other data', async () => {
  jest.spyOn(console, 'error').mockReturnValue();
  await signIn({ name: undefined });
  const pieces = (
    <>
      <PieceBoundary place="Erro de teste">
        <Initial />
      </PieceBoundary>
      <Text>O resto</Text>
    </>
  );
  await mountUnder('Vehicle', pieces);
  expect(await screen.findByText('O resto')).toBeOnTheScreen();

  await act(() => store.dispatch({ type: 'UPDATE_USER_SUCCESS', user: { name: 'Ana' } }));
  expect(await screen.findByText('A')).toBeOnTheScreen();
});
