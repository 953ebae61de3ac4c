import { press } from '@test/actions';
import { backend } from '@test/backend';
import { signInWithSimulation } from '@test/loans';
import { mountUnder, signIn } from '@test/mount';
import { fireEvent, screen } from '@testing-library/react-native';

import { MaybeRefiCardOffer } from './MaybeRefiCardOffer';
import { makeOfferTips } from './offerTips';

const taken = { eligible: true, visible: true };
const eligibility = { partners: { CREDITAS: taken } };
const worth = { fipeValue: 'R$ 50.000,00', isFipeTipOn: true };
const expired = { partner: 'CREDITAS', status: 'EXPIRADO', amount: 20_000 } as const;
const similar = { partners: { BV: { ctaTexts: { tarvioCardTip: { text: 'Até R$ 30 mil' } } }, CREDITAS: taken } };

it.each([
  [{ eligibility, ...worth, expired, intendedCredit: 9000 }, 'Última proposta aprovada R$ 20.000,00'],
  [{ eligibility, ...worth, intendedCredit: 9000 }, 'Consiga até R$ 60.000,00'],
  [{ eligibility, ...worth, fipeValue: 'R$ 200.000,00' }, 'Consiga até R$ 150.000,00'],
  [{ eligibility: similar, intendedCredit: 9000 }, 'Até R$ 30 mil'],
  [{ eligibility, intendedCredit: 9000 }, 'Última simulação de R$ 9.000,00'],
  [{ eligibility, expired, intendedCredit: 9000, isOnOrder: true }, undefined],
  [{ eligibility: { partners: { SIM: taken } }, expired }, undefined],
])('says what makes the loan worth a look: %#', (facts, words) => {
  const { tip } = makeOfferTips(facts);
  expect(tip && tip.text + (tip.boldTextAtEnd ?? '')).toBe(words);
});

const show = () => mountUnder('Home', <MaybeRefiCardOffer partner="CREDITAS" screen="Home" />, ['MultiRefiStack']);

it('leads back to the offers of the last simulation', async () => {
  await signInWithSimulation();
  await show();
  await press('Continuar simulação');
  expect(await screen.findByText('{"screen":"MultiRefiQuotations"}')).toBeOnTheScreen();
});

it('lets somebody whose proposal ran out try again', async () => {
  const { phone } = await signIn({ plate: 'EMP1A29' });
  backend.db.expiredLoans[phone] = expired;
  await show();
  await press('Tentar de novo');
  expect(await screen.findByText('{"screen":"MultiRefiValueProposition"}')).toBeOnTheScreen();
});

it('shows a lender’s gift until it is put away', async () => {
  const { lastVehicleId } = await signIn({ plate: 'EMP1A29' });
  const tarvioCardAlert = { title: 'Um presente', description: 'A primeira parcela é por nossa conta.' };
  backend.db.lenders[lastVehicleId!] = { SIM: { ...taken, ctaTexts: { tarvioCardAlert } } };
  const { unmount } = await show();
  await fireEvent.press(await screen.findByRole('button', { name: 'Fechar' }));
  expect(screen.queryByText('Um presente')).toBeNull();
  await unmount();
  await show();
  await screen.findByText('Tarvio Empréstimos');
  expect(screen.queryByText('Um presente')).toBeNull();
});
