import { backend } from '@test/backend';
import { setRemoteValues } from '@test/remoteValues';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { sendWaitingEvents } from '@/analytics/analytics';

import { WhatsappButton } from './WhatsappButton';

it('opens the chat of the remote configuration with the whole message, and tells where the person was', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  await setRemoteValues({ remote_config: { orderUrl: 'https://conversa.exemplo' } });
  await render(
    <WhatsappButton
      remoteConfigKey="orderUrl"
      text="Não achei multas & débitos #12"
      sourceScreen="Pedido"
      amplitudeEventName="CLICOU_NO_BOTAO_CHAMA_O_TARVIO"
      amplitudeEventProperties={{ PLACA: 'ABC1D23' }}
    />,
  );
  await fireEvent.press(screen.getByRole('button', { name: 'Chama o Tarvio no Whats!' }));

  expect(openURL).toHaveBeenCalledWith(
    'https://conversa.exemplo?text=N%C3%A3o%20achei%20multas%20%26%20d%C3%A9bitos%20%2312',
  );
  await sendWaitingEvents();
  const screenName = { 'Tela de disparo do Chama o Tarvio': 'Pedido' };
  await waitFor(() =>
    expect(backend.events).toMatchObject({
      amplitude: [{ event: 'Clicou no botão chama o tarvio', properties: { Placa: 'ABC1D23', ...screenName } }],
      braze: [{ event: 'Clicou no botão chama o tarvio', properties: screenName }],
      firebase: [{ event: 'app_event_chamaOTarvio' }],
    }),
  );
});

it('is not there without a chat to open', async () => {
  await render(<WhatsappButton remoteConfigKey="orderUrl" text="Oi" />);
  expect(screen.queryByRole('button')).toBeNull();

  await setRemoteValues({ remote_config: { orderUrl: '' } });
  await screen.rerender(<WhatsappButton remoteConfigKey="orderUrl" text="Olá" />);
  expect(screen.queryByRole('button')).toBeNull();

  await setRemoteValues({ remote_config: { orderUrl: 'https://conversa.exemplo' } });
  await screen.rerender(<WhatsappButton remoteConfigKey="orderUrl" text="Oi" />);
  expect(screen.getByRole('button')).toBeOnTheScreen();
});
