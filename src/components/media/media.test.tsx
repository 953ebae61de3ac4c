import { tellConnection } from '@test/connection';
import { fireEvent, render, screen } from '@testing-library/react-native';

import { RemotePicture } from './RemotePicture';
import { RemoteSvg } from './RemoteSvg';

const getPicture = () => screen.getByLabelText('Carro');
const fail = () => fireEvent(getPicture(), 'error', {});

it.each([
  ['picture', 'before', RemotePicture],
  ['picture', 'only after', RemotePicture],
  ['vector picture', 'before', RemoteSvg],
])('asks again for a %s that didn’t come, told %s the connection is back', async (_, when, Remote) => {
  await render(<Remote path="img/car-faded.png" label="Carro" />);
  const first = getPicture();
  await tellConnection(true);
  if (when === 'before') await fail();
  expect(getPicture()).toBe(first);
  await tellConnection(false, true);
  if (when === 'only after') {
    expect(getPicture()).toBe(first);
    await fail();
  }
  const second = getPicture();
  expect(second).not.toBe(first);

  // What fails now doesn't fail for want of a connection.
  await fail();
  await tellConnection(true);
  expect(getPicture()).toBe(second);
});
