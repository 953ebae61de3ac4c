import { openHook, signIn } from '@test/mount';
import { act } from '@testing-library/react-native';

import { MMKVAccessInterface } from '@/platform/autofill/autofill';
import { MMKVAutoFillKeys as keys } from '@/platform/autofill/keys';

import { isRefiContextState, RefiContextProvider, useRefiContext } from './RefiContext';

const openContext = async () => (await openHook(useRefiContext, RefiContextProvider)).result;

it('begins with what the device knows, and with nothing where it knows nothing', async () => {
  expect((await openContext()).current.state).toMatchObject({
    borrower: { cpf: '', monthlyIncome: 0, timeOfEmployment: null },
    collateral: { brand: '', borrowerVehicleOwner: false, numberOfDoors: 4 },
  });
  const cpf = '52998224725';
  await signIn({ cpf });
  MMKVAccessInterface.set(keys.monthlyIncome, 6000, cpf);
  MMKVAccessInterface.set(keys.ownerRelationshipDropdown, 'Sou eu', cpf);
  const { state } = (await openContext()).current;
  expect(state).toMatchObject({
    borrower: { cpf: '52998224725', monthlyIncome: 6000 },
    collateral: { borrowerVehicleOwner: true },
    extra: { borrowerVehicleOwnerText: 'Sou eu' },
  });
  expect(isRefiContextState(state)).toBe(true);
});

it('changes what is set and nothing else, by setters that stay the same', async () => {
  const context = await openContext();
  const { state: before, setConditions, setBorrower, setIntendedCredit } = context.current;
  await act(() => {
    setConditions({ term: 24 });
    setBorrower({ fullName: 'Maria Souza' });
    setIntendedCredit({} as never);
  });
  expect(context.current).toMatchObject({ setConditions, setBorrower, setIntendedCredit });
  expect(context.current.state).toEqual({
    ...before,
    borrower: { ...before.borrower, fullName: 'Maria Souza' },
    conditions: { installment: { term: 24 } },
    intendedCredit: {},
  });
});

it('tells a proposal from what only looks like one', async () => {
  const { state } = (await openContext()).current;
  const { borrower } = state;
  expect(isRefiContextState({ ...state, borrower: { ...borrower, jobTitle: undefined, nickname: 'Mari' } })).toBe(true);
  const others = [
    undefined,
    { ...state, purpose: 'HOLIDAYS' },
    { ...state, extra: undefined },
    { ...state, borrower: { ...borrower, monthlyIncome: '6000' } },
    { ...state, borrower: { ...borrower, jobTitle: 7 } },
    { ...state, borrower: { ...borrower, timeOfEmployment: 'A_WHILE' } },
  ];
  expect(others.filter(isRefiContextState)).toEqual([]);
});
