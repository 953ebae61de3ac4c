import { press } from '@test/actions';
import { type Applicant, fillIn } from '@test/fillIn';
import { mount, mountUnder, signIn } from '@test/mount';
import { cleanup, fireEvent, screen } from '@testing-library/react-native';
import { useForm } from 'react-hook-form';

import { deviceMemory } from '@/platform/autofill/keptOnPhones';
import { markOf } from '@/platform/autofill/markOf';

import { PaymentFormRenderer } from './PaymentFormRenderer';
import { PersonForm } from './PersonForm';

/** Justos asks for the name before its CPF, and for the e-mail after it. */
const NAME = 'Qual seu nome completo?';
const CPF = 'Qual é seu CPF?';
const EMAIL = 'Qual é seu e-mail?';

const maria = { cpf: '529.982.247-25', email: 'maria@exemplo.com' };
const joao = { name: 'João Lima', cpf: '111.444.777-35', email: 'joao@exemplo.com' };

const type = async (label: string, text: string) => fireEvent.changeText(await screen.findByLabelText(label), text);
const read = (...labels: string[]) => labels.map((label) => screen.getByLabelText(label).props.value as string);

/** The app ends, and the person comes back. */
const open = async (form: 'justos' | 'loan') => {
  await cleanup();
  if (form === 'justos') await mount('JustosStack', { screen: 'JustosPersonalInfo' });
  else await mount('MultiRefiStack', { screen: 'MultiRefiPersonalInfo' });
  await screen.findByLabelText(CPF);
};

const insureJoao = async () => {
  await open('justos');
  await type('Qual é o CEP da sua residência?', '01310100');
  await type(NAME, joao.name);
  await type(CPF, joao.cpf);
  await type(EMAIL, joao.email);
  await press('Avançar');
  await screen.findByText('Conte mais do seu carro');
};

describe.each([true, false])('on a phone: %s', (isPhone) => {
  beforeEach(() => void jest.replaceProperty(deviceMemory, 'isEncrypted', isPhone));

  it('gives each CPF its own answers, though the app doesn’t know that of its person', async () => {
    await signIn({ plate: 'JUS7G35', email: maria.email });
    await insureJoao();
    await open('loan');
    expect(read(CPF, EMAIL)).toEqual(isPhone ? [joao.cpf, joao.email] : ['', '']);
    for (const [cpf, email] of [
      [maria.cpf, ''],
      [joao.cpf, joao.email],
      ['111.444.777', joao.email],
      [maria.cpf, ''],
    ] as const) {
      // oxlint-disable-next-line no-await-in-loop -- one after the other
      await type(CPF, cpf);
      expect(read(EMAIL)).toEqual([email]);
    }
    // What João once answered doesn't take the place of a deleted text, which goes with the next CPF.
    await type(EMAIL, '');
    await type(CPF, joao.cpf);
    await type(CPF, maria.cpf);
    expect(read(EMAIL)).toEqual(['']);
  });

  it('leaves a name that was typed before its CPF, and gives it to nobody else', async () => {
    await signIn({ plate: 'JUS7G35', ...maria });
    await open('justos');
    expect(read(NAME, CPF, EMAIL)).toEqual(['', maria.cpf, maria.email]);
    await type(NAME, joao.name);
    // The person looks for the CPF in another app, and the phone ends this one.
    await open('justos');
    expect(read(NAME, CPF, EMAIL)).toEqual([joao.name, maria.cpf, maria.email]);
    await type(CPF, joao.cpf);
    expect(read(NAME, CPF, EMAIL)).toEqual([joao.name, joao.cpf, '']);
    await type(CPF, maria.cpf);
    expect(read(NAME, CPF, EMAIL)).toEqual([joao.name, maria.cpf, maria.email]);
    // This page was never finished.
    jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 3_600_000);
    await open('justos');
    expect(read(NAME, CPF, EMAIL)).toEqual(['', maria.cpf, maria.email]);
  });

  it('takes a name back with the CPF that was typed after it', async () => {
    await signIn({ plate: 'JUS7G35', ...maria });
    await open('justos');
    await type(NAME, joao.name);
    await type(CPF, joao.cpf);
    await open('justos');
    expect(read(NAME, CPF)).toEqual([joao.name, isPhone ? joao.cpf : '']);
    await type(CPF, maria.cpf);
    expect(read(NAME, EMAIL)).toEqual(['', maria.email]);
    await type(CPF, joao.cpf);
    expect(read(NAME, EMAIL)).toEqual([joao.name, '']);
  });

  it('leaves it also if the person has looked back in between', async () => {
    await signIn({ plate: 'JUS7G35', ...maria });
    await cleanup();
    await mount('JustosStack');
    const begin = async () => {
      await press('Cotar seguro');
      await press('Confirmar');
      await screen.findByLabelText(CPF);
    };
    await begin();
    await type(NAME, joao.name);
    await press('Voltar');
    await begin();
    await type(CPF, joao.cpf);
    expect(read(NAME, EMAIL)).toEqual([joao.name, '']);
  });

  it('asks the next person anew, also what was known of the former one when the form opened', async () => {
    await signIn({ plate: 'JUS7G35', ...maria });
    await insureJoao();
    await cleanup();
    await mount('JustosStack', { screen: 'JustosQuizHasInsurance' });
    await press('Sim', 'radio');
    await press(/Classe de bônus/);
    await press('7', 'radio');

    await open('justos');
    await fillIn({ name: 'Maria Souza', ...maria } as Applicant);
    await screen.findByText('Conte mais do seu carro');
    await fillIn(maria as Applicant);
    for (const answer of ['Não', 'Não', 'Sim']) {
      // oxlint-disable-next-line no-await-in-loop -- one after the other
      await press(answer, 'radio');
    }
    expect(await screen.findByRole('button', { name: /Classe de bônus: Selecione/ })).toBeOnTheScreen();
  });

  it('keeps the answers of a finished page for their CPF, if the person comes back and types another one', async () => {
    await signIn({ plate: 'JUS7G35', ...maria });
    await insureJoao();
    await press('Voltar');
    await type(CPF, maria.cpf);
    expect(read(NAME, EMAIL)).toEqual(['', maria.email]);
    await type(CPF, joao.cpf);
    expect(read(NAME, EMAIL)).toEqual([joao.name, joao.email]);
  });

  it('keeps all that a password manager fills in at once, and a postal code’s address with it', async () => {
    await signIn({ plate: 'JUS7G35', ...maria });
    await open('loan');
    const answers = { [CPF]: joao.cpf, [EMAIL]: joao.email, 'Qual é o CEP?': '01310-100' };
    const labels = Object.keys(answers);
    // It looks for all fields before it fills in the first one.
    const fields = labels.map((label) => screen.getByLabelText(label));
    // oxlint-disable-next-line no-await-in-loop -- one after the other
    for (const [index, text] of Object.values(answers).entries()) await fireEvent.changeText(fields[index]!, text);
    expect(read(...labels)).toEqual(Object.values(answers));
    expect(await screen.findByText(/São Paulo \/ SP/)).toBeOnTheScreen();
    await type(CPF, maria.cpf);
    expect(screen.getByText(/São Paulo \/ SP/)).toBeOnTheScreen();
  });

  it('opens the next form for the person who is signed in', async () => {
    await signIn({ plate: 'JUS7G35', ...maria });
    await insureJoao();
    await open('justos');
    expect(read(NAME, CPF, EMAIL)).toEqual([joao.name, isPhone ? joao.cpf : '', joao.email]);
    await open('loan');
    expect(read(CPF, EMAIL)).toEqual([maria.cpf, maria.email]);
  });
});

/** No form asks for a name on a page before the CPF's yet. */
const NameFirst = () => (
  <PersonForm form={useForm({ defaultValues: maria })} cpf="cpf" others={[]} person={{ of: markOf(maria.cpf) }}>
    <PaymentFormRenderer form={[{ _type: 'input', name: 'name', label: NAME }]} />
    <PaymentFormRenderer form={[{ _type: 'input', name: 'cpf', type: 'cpf', label: CPF }]} />
  </PersonForm>
);

it('leaves what was typed on an earlier page', async () => {
  await mountUnder('JustosStack', <NameFirst />);
  await type(NAME, joao.name);
  await type(CPF, joao.cpf);
  expect(read(NAME, CPF)).toEqual([joao.name, joao.cpf]);
});
