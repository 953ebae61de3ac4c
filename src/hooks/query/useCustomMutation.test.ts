import { openHook } from '@test/mount';
import { act, waitFor } from '@testing-library/react-native';

import { useCustomMutation } from './useCustomMutation';

it('shows every screen the last run, and keeps the last result through a failure', async () => {
  const lookUp = jest.fn(async (plate: string) => `found ${plate}`);
  const { result: first } = await openHook(() => useCustomMutation('Look-up', lookUp));
  const { result: second } = await openHook(() => useCustomMutation('Look-up', lookUp));

  await act(async () => first.current.mutate('ABC1D23'));
  await waitFor(() =>
    expect(second.current).toMatchObject({ data: 'found ABC1D23', variables: 'ABC1D23', isSuccess: true }),
  );

  lookUp.mockRejectedValueOnce(new Error('offline'));
  await act(async () => second.current.mutate('LIV1A00'));
  await waitFor(() =>
    expect(first.current).toMatchObject({ data: 'found ABC1D23', variables: 'LIV1A00', isError: true }),
  );

  await act(async () => first.current.reset());
  await waitFor(() => expect(second.current).toMatchObject({ data: undefined, isError: false }));
});
