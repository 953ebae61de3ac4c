import { mount } from '@test/mount';
import { fireEvent, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { mayLoad } from './mayLoad';

it.each([
  ['https://parceiro.exemplo/condicoes', true, false],
  ['http://parceiro.exemplo', true, false],
  ['market://details?id=br.com.tarvio.app', false, true],
  ['tel:+5511987654321', false, false],
  ['intent://abrir#Intent;S.url=https://parceiro.exemplo;end', false, false],
  ['javascript:location="https://parceiro.exemplo"', false, false],
])('%s loads inside: %s, opens outside: %s', (address, isInside, isOutside) => {
  const openURL = jest.spyOn(Linking, 'openURL').mockClear().mockResolvedValue(undefined);

  expect(mayLoad(address)).toBe(isInside);
  expect(openURL).toHaveBeenCalledTimes(isOutside ? 1 : 0);
});

it('gives the back button to the caller, and refuses what is no page', async () => {
  const onGoBack = jest.fn();
  await mount('WebView', { url: 'javascript:alert(1)', onGoBack });

  expect(await screen.findByText('Não conseguimos abrir esta página')).toBeOnTheScreen();
  await fireEvent.press(screen.getAllByRole('button', { name: 'Voltar' })[0]!);
  expect(onGoBack).toHaveBeenCalledTimes(1);
});
