import { mount, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { fireEvent, screen } from '@testing-library/react-native';

import { store } from '@/store/store';

const DEBITS = /^Consultar e pagar débitos/;
const LICENSE = /^Ver minha CNH/;
const DOCUMENT = /^Documento Digital/;

const choose = async (name: RegExp) => fireEvent.press(await screen.findByRole('button', { name }));

it.each([
  ['somebody new', undefined, /^Situação do veículo/, 'Informe a placa e o número de celular'],
  ['somebody new', undefined, LICENSE, 'Qual o número do seu celular?'],
  ['who has signed in', { name: undefined, completedOnboarding: false }, DEBITS, 'Qual seu nome?'],
  ['who has said their name', {}, DEBITS, 'Você pode me dizer qual a placa do veículo?'],
  ['who has said their name', {}, LICENSE, 'De qual estado é a sua CNH?'],
])('leads %s on, and nobody signs in twice (%#)', async (_, person, card, title) => {
  await setRemoteValues({ remote_config: { is_cnh_use_case_card_on: true }, test_ab_card_debits_onboarding: true });
  if (person) await signIn(person);
  await mount('UseCaseSelector');
  await choose(card);
  expect(await screen.findByText(title)).toBeOnTheScreen();
  expect(store.getState().onboarding.selectedUseCase).not.toBe('');
});

it('offers what the experiments say, with the texts of the remote record', async () => {
  await setRemoteValues({
    remote_config: { title_card_vehicle_onboarding: 'Meu carro' },
    test_ab_onboarding_crlv: true,
  });
  await mount('UseCaseSelector');
  expect(await screen.findByRole('button', { name: /^Meu carro/ })).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: DOCUMENT })).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: DEBITS })).toBeNull();
  expect(screen.queryByRole('button', { name: LICENSE })).toBeNull();
});
