import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { press } from './actions';

/** Somebody for whom forms are filled in. No two people share any of these. */
export type Applicant = Record<'name' | 'cpf' | 'email' | 'birthDate' | 'mother' | 'document' | 'account', string>;

/** What people type into a field, by its question. The first that fits counts. */
const ANSWERS: [question: RegExp, answer: (who: Applicant) => string][] = [
  [/CPF/, ({ cpf }) => cpf],
  [/mãe/, ({ mother }) => mother],
  [/nome/, ({ name }) => name],
  [/e-mail/, ({ email }) => email],
  [/nascimento/, ({ birthDate }) => birthDate],
  [/CEP/, () => '01310100'],
  [/número do (seu )?(documento|RG)/, ({ document }) => document],
  [/número da conta/, ({ account }) => account],
  [/emitido/, () => '18042016'],
  [/emissor/, () => 'SSP'],
  [/renda|patrimônio|precisa|Valor/, () => '2000000'],
  [/Dígito da agência|Complemento/, () => ''],
  [/./, () => '7'],
];

/** Answers what a page asks, as somebody in a hurry does: the CPF, and then only what is empty. */
export const fillIn = async (who: Applicant, button = 'Avançar') => {
  /* oxlint-disable no-await-in-loop -- one after the other */
  await screen.findByRole('button', { name: button });
  const [cpf] = inputs(/CPF/);
  if (cpf) await fireEvent.changeText(cpf, who.cpf);
  await choose();
  for (const { props } of inputs(/./)) {
    const question = String(props['aria-label']);
    const field = inputs(question)[0]!;
    if (!/^(R\$\s0,00)?$/.test(String(field.props.value ?? ''))) continue;
    const [, answer] = ANSWERS.find(([asked]) => asked.test(question))!;
    await fireEvent.changeText(field, answer(who));
  }
  await choose();
  for (const box of screen.queryAllByRole('checkbox', { checked: false })) await fireEvent.press(box);
  await waitFor(() => expect(screen.getByRole('button', { name: button })).toBeEnabled());
  await press(button);
};

const inputs = (question: string | RegExp) =>
  screen.queryAllByLabelText(question).filter(({ type }) => type === 'TextInput');

/** Takes the last option of each choice that isn't made. */
const choose = async () => {
  for (let choice = await findOpenChoice(); choice; choice = await findOpenChoice()) {
    await fireEvent.press(choice);
    // A long list has a page of its own, with a search.
    const findOptions = () =>
      inputs(/^(Pesquise|Buscar)/)[0] ? screen.getAllByText(/./) : screen.getAllByRole('radio');
    await fireEvent.press((await waitFor(findOptions)).at(-1)!);
  }
};

/** The app may still make a choice by itself, once its options have come. */
const findOpenChoice = async () => {
  await waitFor(() => expect(screen.queryByRole('button', { name: /: Carregando/ })).toBeNull());
  return screen.queryAllByRole('button', { name: /: (Escolha|Selecione|Insira|Ex:)/ })[0];
};
/* oxlint-enable no-await-in-loop */
