import { expectEvent, press } from '@test/actions';
import { backend } from '@test/backend';
import { OPEN_LICENSE, signInWithLicense } from '@test/license';
import { mount } from '@test/mount';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

const failSave = (status = 422) =>
  backend.faults.push({ method: 'POST', path: '/permissions-manager-service/v1/consent', status, times: 1 });

const current = () => backend.db.consents.maria?.[0]?.status;

it.each([
  ['Concordo', 'ACCEPTED'],
  ['Não concordo', 'DECLINED'],
])('asks once whether the licence may be read: %s', async (answer, status) => {
  await signInWithLicense(undefined, { ...OPEN_LICENSE, consent: undefined });
  await mount('ShareInfos');
  expect(await screen.findByRole('button', { name: 'Confirmar' })).toBeDisabled();
  await press(answer, 'radio');
  failSave();
  await press('Confirmar');
  expect(await screen.findByText(/Tente de novo em instantes/)).toBeOnTheScreen();
  expect(current()).toBeUndefined();
  expect(screen.getByRole('radio', { name: answer })).toBeChecked();

  // The answer is saved, even if the licence then fails to load.
  backend.faults.push({ method: 'POST', path: '/cnh/*', status: 500, times: 1 });
  await press('Confirmar');
  expect(await screen.findByText('Oi Maria, tudo certo?')).toBeOnTheScreen();
  expect(current()).toBe(status);
});

it('takes a choice for saved whose answer alone got lost', async () => {
  await signInWithLicense(undefined, { ...OPEN_LICENSE, consent: undefined });
  await mount('ShareInfos');
  await press('Concordo', 'radio');
  failSave(0);
  backend.db.consents.maria = [{ status: 'ACCEPTED' }];
  await press('Confirmar');
  expect(await screen.findByText('Oi Maria, tudo certo?')).toBeOnTheScreen();
});

it('opens the texts that the answer is about', async () => {
  await signInWithLicense();
  await mount('ShareInfos');
  await fireEvent.press(await screen.findByText(' Termos de consentimento.'));
  expect(await screen.findByText('TERMO DE CONSENTIMENTO')).toBeOnTheScreen();
});

it('changes the decision behind a switch, which goes back where that fails', async () => {
  backend.db.consents.maria = [{ status: 'ACCEPTED', createdAt: '2023-05-11T01:03:22.123Z', deviceOs: 'android' }];
  await signInWithLicense();
  backend.faults.push({ method: 'GET', path: '/permissions-manager-service/v1/consent', status: 500, times: 1 });
  await mount('Consent');
  await press('Tentar de novo');
  expect(await screen.findByText('10/05/2023 às 22:03:22 no dispositivo android')).toBeOnTheScreen();
  const turn = (isOn: boolean) => fireEvent(screen.getByRole('switch'), 'valueChange', isOn);
  const expectSwitch = (value: boolean) => waitFor(() => expect(screen.getByRole('switch')).toHaveProp('value', value));

  await turn(false);
  await fireEvent.press(screen.getByText('Fechar'));
  await expectSwitch(true);

  await turn(false);
  failSave();
  await press('Sim, quero parar');
  expect(await screen.findByText(/Não conseguimos salvar sua escolha/)).toBeOnTheScreen();
  await expectSwitch(true);
  expect(current()).toBe('ACCEPTED');

  await turn(false);
  await press('Sim, quero parar');
  expect(await screen.findByText('Revogado')).toBeOnTheScreen();
  await expectSwitch(false);
  await expectEvent('amplitude', {
    event: 'Mudou consentimento de CNH',
    properties: { Status: 'REVOKED', Origem: 'Tela de gestão de consentimentos' },
  });
});
