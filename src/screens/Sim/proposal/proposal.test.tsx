/*
 * Tests the last step of the proposal: what is sent to SIM, and where each kind of answer leads.
 * Most cases open the confirmation with openSimProposal(4), prepare the fake backend, press 'Criar
 * proposta' and then look at the screen and at the requests received. A created proposal leads to
 * the code by SMS, a refusal to the error screen, and a failure leaves the person where they were.
 */
import { press } from '@test/actions';
import { backend } from '@test/backend';
import { newLoan } from '@test/loans';
import { mount, signIn } from '@test/mount';
import { openSimProposal } from '@test/sim';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { PAUSES_BEFORE_LOOKS } from '@/api/sendOrFind';

// void keeps the hook from returning the spy, as Jest accepts nothing but a promise or undefined
// from a hook.
beforeEach(() => void jest.spyOn(console, 'error').mockImplementation(() => undefined));

const PROPOSALS = '/refi-service/v1/refi/sim';
/**
 * A function, because the list of requests grows during a test and must be filtered anew at each
 * check.
 */
const sent = () => backend.requests.filter(({ path }) => path === PROPOSALS);

it('sends the offer that was chosen with all that was answered, as it shows, and leads on to the code', async () => {
  const { phone, details } = await openSimProposal(4);
  expect(screen.getByText('R$ 20.000,00')).toBeOnTheScreen();
  expect(screen.getByText('Rua das Palmeiras, 156')).toBeOnTheScreen();
  expect(await screen.findByText('Banco da Serra')).toBeOnTheScreen();

  await press('Criar proposta');
  expect(await screen.findByText('Sua proposta de empréstimo foi criada')).toBeOnTheScreen();
  expect(await screen.findByRole('button', { name: 'Receber código via SMS' })).toBeOnTheScreen();
  expect(sent()).toHaveLength(1);
  // toMatchObject compares just the properties listed here, so further ones in the body don't fail
  // the test.
  expect(sent()[0]!.body).toMatchObject({
    proposalDetails: details,
    bank: { bank: '903', agency: '1878', account: '1881018', accountDigit: '8' },
    user: {
      cpf: '52998224725',
      birthDate: '01/01/1990',
      incomeAmount: 6000,
      equityValue: 10_000,
      nationality: '23',
      address: { zipcode: '01310100', address: 'Rua das Palmeiras', state: 'SP', complement: '' },
    },
  });
  expect(backend.db.loans[phone]).toMatchObject({ status: 'AUTENTICACAO', amount: 20_000 });
});

it('writes a choice as a text, though SIM’s list has a number for it', async () => {
  // The list gives 903 as a number. createProposal turns the choices into texts before it posts
  // them, hence '903' in the body below.
  const body = [{ label: 'Banco da Serra', value: 903 }];
  const path = '/refi-service/v1/partner/sim/banking-institutions';
  backend.faults.push({ method: 'GET', path, status: 200, body, times: 1 });
  await openSimProposal(3);
  await press(/seu banco/);
  await press('Banco da Serra');
  for (const [label, text] of [
    [/agência/, '1878'],
    [/conta/, '1881018'],
    ['Dígito', '8'],
  ] as const) {
    await fireEvent.changeText(screen.getByLabelText(label), text); // oxlint-disable-line no-await-in-loop
  }
  await press('Avançar');
  expect(await screen.findByText('Banco da Serra')).toBeOnTheScreen();
  await press('Criar proposta');
  expect(await screen.findByText('Sua proposta de empréstimo foi criada')).toBeOnTheScreen();
  expect(sent()[0]!.body).toMatchObject({ bank: { bank: '903' } });
});

it('takes only a refusal for one: after a failure all is there for another try', async () => {
  // Empties the pauses in place, since the code under test holds the same array. The search for a
  // lost proposal then runs without waiting.
  PAUSES_BEFORE_LOOKS.fill(0);
  await openSimProposal(4);
  backend.faults.push({ method: 'POST', path: PROPOSALS, status: 500, times: 1 });
  await press('Criar proposta');
  expect(await screen.findByText(/O que você preencheu continua aqui/)).toBeOnTheScreen();

  // By this time, the former proposal would have appeared in the list.
  const later = Date.now() + 20_000;
  // Moves the clock on by 20 seconds, and from here on it stands still.
  jest.spyOn(Date, 'now').mockImplementation(() => later);
  // A 422 is SIM's refusal, unlike the 500 before it, so the flow ends on the error screen.
  backend.faults.push({ method: 'POST', path: PROPOSALS, status: 422, times: 1 });
  await press('Criar proposta');
  expect(await screen.findByText('Empréstimo não aprovado')).toBeOnTheScreen();
});

it('finds a proposal that was made though its answer got lost', async () => {
  const { phone } = await openSimProposal(4);
  backend.faults.push({ method: 'POST', path: PROPOSALS, status: 0, times: 1 });
  // Holds the request back, so that the loan can be put into the backend before the connection
  // fails with status 0.
  const lost = backend.hold(PROPOSALS);
  await press('Criar proposta');
  await waitFor(() => expect(sent()).toHaveLength(1));
  backend.db.loans[phone] = newLoan({ partner: 'SIM', id: 7, userPhone: phone });
  lost.release();
  expect(await screen.findByText('Sua proposta de empréstimo foi criada')).toBeOnTheScreen();
  // Still one request: the proposal was found among the person's loans and not sent a second time.
  expect(sent()).toHaveLength(1);
});

it('begins with the offer, also for who comes back to a later step by the browser', async () => {
  await signIn({ plate: 'EMP1A29' });
  // Mounts the last step directly, so no offer was chosen and no answer given. The screen must say
  // so instead of showing an empty proposal.
  await mount('SimStack', { screen: 'SimConfirmData' });
  expect(await screen.findByText('Não conseguimos abrir esta proposta')).toBeOnTheScreen();
});
