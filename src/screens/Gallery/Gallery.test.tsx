import { mount } from '@test/mount';
import { screen } from '@testing-library/react-native';

import './Gallery';

it('draws every piece of the design system', async () => {
  await mount('Gallery');
  expect(await screen.findByText('Peças pequenas')).toBeOnTheScreen();
});
