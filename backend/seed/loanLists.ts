import { states } from '../../src/utils/states.ts';

type Option = { value: string; label: string };
type Lists = Record<string, Option[] | { section: string; data: Option[] }[]>;

/** Options whose values are the places in their list. */
const numbered = (...labels: string[]): Option[] => labels.map((label, index) => ({ value: String(index + 1), label }));

const ufs = states.map(({ label, value }) => ({ label, value: String(value) }));

const CITIES: Record<string, string[]> = {
  SP: ['Campinas', 'Santos', 'São Paulo', 'Sorocaba'],
  RJ: ['Niterói', 'Rio de Janeiro', 'São Gonçalo'],
};

export const citiesOf = (uf: string) => numbered(...(CITIES[uf] ?? ['Capital', 'Interior']));

const PROFESSIONS = numbered('Advogado', 'Cozinheira', 'Eletricista', 'Enfermeira', 'Motorista', 'Professora');

const BANKS = [
  {
    section: 'Mais usados',
    data: [
      { value: '901', label: 'Banco do Povo' },
      { value: '902', label: 'Banco das Águas' },
    ],
  },
  {
    section: 'Todos',
    data: [
      { value: '903', label: 'Banco da Serra' },
      { value: '904', label: 'Cooperativa do Vale' },
    ],
  },
];

/** What borrowers choose from, by the address of each list. */
export const loanLists = (): Lists => ({
  '/v1/partner/sim/marital-status': numbered('Solteiro(a)', 'Casado(a)', 'Divorciado(a)', 'Viúvo(a)'),
  '/v1/partner/sim/professions': [{ section: 'Profissões', data: PROFESSIONS }],
  '/v1/partner/sim/federal-unit': [{ section: 'Estados', data: ufs }],
  '/v1/partner/sim/banking-institutions': BANKS,
});
