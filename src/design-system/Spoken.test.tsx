import { act, render } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';

import { Box } from './Box';

const say = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions);
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const said = async () => {
  await act(() => jest.runOnlyPendingTimers());
  return say.mock.calls.splice(0).map(([text]) => text);
};

const Page = ({ errors, total }: { errors: string[]; total: string }) => (
  <>
    {errors.map((error, place) => (
      <Box key={place} role="alert" aria-label={error} />
    ))}
    <Box aria-live="polite" aria-label={total} />
  </>
);

it('says on a phone what appears and what changes, but nothing twice', async () => {
  const { rerender } = await render(<Page errors={[]} total="R$ 10" />);
  expect(await said()).toEqual([]);
  await rerender(<Page errors={['Obrigatório', 'Obrigatório', 'CEP']} total="R$ 10" />);
  expect(await said()).toEqual(['Obrigatório\nCEP']);
  await rerender(<Page errors={['Obrigatório']} total="R$ 20" />);
  expect(await said()).toEqual(['R$ 20']);
  await rerender(<Page errors={['Obrigatório']} total="R$ 20" />);
  expect(await said()).toEqual([]);
});
