import { backend, sendPush } from '@test/backend';
import { mount, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { screen, userEvent, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { sendWaitingEvents } from '@/analytics/analytics';
import { queryClient } from '@/api/queryClient';

const openHome = async (isSwitchedOn = true) => {
  await setRemoteValues({ feature_flag_drawer_low_code: isSwitchedOn });
  const user = await signIn();
  await mount('TabOutlet');
  await screen.findByText('Oi Maria, tudo certo?');
  return user;
};

const asked = () => backend.requests.filter(({ path }) => path.endsWith('/communication/user/new')).length;

it('opens over Home once a message announces a communication, which stays while the next one is fetched', async () => {
  const { id, phone } = await openHome();
  await waitFor(() => expect(asked()).toBe(1));
  backend.db.communications = {
    ipva: {
      screens: ['Home'],
      title: 'O IPVA chegou',
      description: 'Pague HIGHLIGHT_TEXT hoje.',
      descriptionHighlight: ['R$ 100,00'],
      cardSubtitle: 'Parcele',
      cardDescription: 'No cartão em até ',
      cardDescriptionHighlight: ['12 vezes'],
      buttonText: 'Ver o IPVA',
      buttonLink: 'https://exemplo.com.br/ipva',
      viewEventProperty: 'IPVA visto',
      actionEventProperty: 'IPVA clicado',
    },
    crlv: { screens: ['Home'], title: 'Seu CRLV' },
  };
  await sendPush(`communication-${phone}-user`);

  expect(await screen.findByText('O IPVA chegou')).toBeOnTheScreen();
  expect(screen.getByText('Pague R$ 100,00 hoje.')).toBeOnTheScreen();
  expect(screen.getByText('No cartão em até 12 vezes')).toBeOnTheScreen();
  await waitFor(() => expect(backend.db.communications.ipva!.readBy).toEqual([id]));
  await waitFor(() => expect(asked()).toBeGreaterThan(2));
  expect(screen.getByText('O IPVA chegou')).toBeOnTheScreen();

  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue();
  await userEvent.press(screen.getByRole('button', { name: 'Ver o IPVA' }));
  expect(screen.queryByText('O IPVA chegou')).toBeNull();
  expect(openURL).toHaveBeenCalledWith('https://exemplo.com.br/ipva');
  await sendWaitingEvents();
  await waitFor(() => expect(JSON.stringify(backend.events)).toMatch(/IPVA visto.*IPVA clicado/));
});

it('asks for nothing where communications are switched off', async () => {
  await openHome(false);
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  expect(asked()).toBe(0);
});
