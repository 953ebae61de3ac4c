import { render, screen } from '@testing-library/react-native';
import { StyleSheet, Text } from 'react-native';

import { Show } from './Show';
import { Null, SpaceY } from './SpaceY';

it('leaves a gap under each child that shows something, but the last', async () => {
  await render(
    <SpaceY y="16px">
      <Text>A</Text>
      {false}
      <Show when={0}>
        <Text>hidden</Text>
      </Show>
      <Show when="yes" renderItem={() => <Text>B</Text>}>
        <Text>hidden</Text>
      </Show>
      <Null />
    </SpaceY>,
  );

  const gaps = screen
    .getAllByText(/./)
    .map(({ children, parent }) => [children[0], StyleSheet.flatten(parent?.props.style).paddingBottom]);
  expect(gaps).toEqual([
    ['A', 16],
    ['B', undefined],
  ]);
});
