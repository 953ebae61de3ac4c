/*
 * Follows the stories from their button to the payment, with remote values for the state PR and a
 * mocked prefetch of the pictures. The cases cover moving between pictures, closing after the
 * last, opening from the checkout, and the conditions under which the button must be missing.
 */
import { expectEvent, press } from '@test/actions';
import { backend } from '@test/backend';
import { mount, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Image } from 'react-native';

/**
 * The button on the home screen is found by both descriptions joined, "Suas multas em um minuto".
 */
const story = {
  screen: 'HOME',
  type: 'debitos',
  description: 'Suas multas',
  extraDescription: 'em um minuto',
  urlButtonImg: 'img/stories/perfil.png',
  enableButton: true,
  buttonText: 'Ver meus débitos',
};

/**
 * `loads` is what the prefetch of each picture answers, so false stands for a picture that can't
 * be loaded. The mock and the remote values have to be in place before the screen mounts.
 */
const openHome = async (plate: string, loads = true) => {
  jest.spyOn(Image, 'prefetch').mockResolvedValue(loads);
  await setRemoteValues({ stories_config: { statesEnabled: ['PR'], tag: 'a', stories: [story] } });
  await signIn({ plate });
  await mount('TabOutlet');
};

const shown = (number: number) => screen.findByLabelText(`Imagem ${number} de 3`);

// In this test, a picture's time ends as soon as it has loaded.
it('shows the pictures one after another, and leads to the payment', async () => {
  await openHome('MUL4T04');
  await press('Suas multas em um minuto');
  await fireEvent(await shown(1), 'load');
  await shown(2);
  await press('Imagem anterior');
  await shown(1);
  await press('Próxima imagem');
  await shown(2);
  await press('Ver meus débitos');
  // The first picture was shown twice, before and after going back, yet the expected list names it
  // once.
  await expectEvent('amplitude', {
    event: 'Stories_Visualizou_o_story',
    properties: {
      'Stories visualizados': ['Tela - 1'],
      'Story tipo do botão clicado': 'Ver meus débitos',
      'Story onde o botão foi clicado': 'Tela - 2',
    },
  });
});

it('closes after the last one', async () => {
  await openHome('MUL4T04');
  await press('Suas multas em um minuto');
  await press('Próxima imagem');
  await press('Próxima imagem');
  // Two presses lead to the third picture. Its `load` event ends its time, and with no picture
  // after it the stories close.
  await fireEvent(await shown(3), 'load');
  await waitFor(() => expect(screen.queryByLabelText('Imagem 3 de 3')).toBeNull());
});

it('leads there from a checkout that alone has them, too, before the pictures have loaded', async () => {
  // Holds back the answer for the stories until `release`, so that the button is pressed while the
  // pictures are still on their way.
  const stories = backend.hold('/v1/stories/*');
  // Set for the checkout only, so the home screen has no story to share. Without the extra
  // description, the button's text is just "Suas multas".
  const shorter = { ...story, screen: 'CHECKOUT', extraDescription: undefined };
  await setRemoteValues({ stories_config: { statesEnabled: ['PR'], tag: 'a', stories: [shorter] } });
  jest.spyOn(Image, 'prefetch').mockResolvedValue(true);
  await signIn({ plate: 'MUL4T04' });
  await mount('CheckoutStack');
  await screen.findByText('Selecione o que deseja pagar');
  await press('Suas multas');
  stories.release();
  await shown(1);
});

it.each([
  ['the state has none', 'ABC1D23', true],
  ['nothing is owed', 'LIV1A00', true],
  ['a picture doesn’t load', 'MUL4T04', false],
])('has no button where %s', async (_, plate, loads) => {
  // Moves this vehicle to PR, where stories are enabled, so that the absence of debts is the only
  // reason left for having no button.
  if (plate === 'LIV1A00') {
    Object.values(backend.db.vehicles).find(({ licensePlate }) => licensePlate === plate)!.uf = 'PR';
  }
  await openHome(plate, loads);
  // Waits for other content of the home screen first. Otherwise the check for a missing button
  // could pass simply because nothing had been drawn yet.
  await screen.findByText('Último pagamento');
  expect(screen.queryByText(/Suas multas/)).toBeNull();
});
