import { states } from '../../src/utils/states.ts';

type Option = { value: string | number; label: string };
type Lists = Record<string, Option[] | { section: string; data: Option[] }[] | { jobs: Option[] }>;

/** Options whose values are their places in the list. */
const numbered = (...labels: string[]): Option[] => labels.map((label, index) => ({ value: String(index + 1), label }));

const ufs = states.map(({ label, value }) => ({ label, value: String(value) }));

const CITIES: Record<string, string[]> = {
  SP: ['Campinas', 'Santos', 'São Paulo', 'Sorocaba'],
  RJ: ['Niterói', 'Rio de Janeiro', 'São Gonçalo'],
};

export const citiesOf = (uf: string) => numbered(...(CITIES[uf] ?? ['Capital', 'Interior']));

const PROFESSIONS = numbered('Advogado', 'Cozinheira', 'Eletricista', 'Enfermeira', 'Motorista', 'Professora');

const MARITAL_STATUSES = numbered('Solteiro(a)', 'Casado(a)', 'Divorciado(a)', 'Viúvo(a)');

/** BV uses numbers as values, and the others use texts. */
const withNumbers = (options: Option[]) => options.map(({ value, label }) => ({ value: Number(value), label }));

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

const optionsOf = (labels: Record<string, string>): Option[] =>
  Object.entries(labels).map(([value, label]) => ({ value, label }));

const named = (...labels: string[]): Option[] => labels.map((label) => ({ value: label, label }));

const REASONS = optionsOf({
  DEBTS_PAYMENT: 'Pagamento de dívidas',
  DEBTS_REFINANCING: 'Refinanciamento de dívidas',
  GOODS_ACQUISITION: 'Aquisição de Bens',
  INVESTMENT_IN_OWN_BUSINESS: 'Investimento',
  OTHERS: 'Outros',
  REAL_ESTATE_RENOVATION: 'Reforma de casa',
});

const PROFESSIONAL_STATUSES = optionsOf({
  APOSENTADO: 'Aposentado ou pensionista',
  ASSALARIADO: 'Assalariado',
  AUTONOMO: 'Autônomo',
  EMPRESARIO: 'Empresário',
  FUNCIONARIO_PUBLICO: 'Funcionário público',
  INVESTIDOR: 'Investidor',
  LIBERAL: 'Profissional liberal',
});

const OWNERS = optionsOf({
  proprio: 'Sou eu',
  conjuge: 'Cônjuge',
  'pai/mae': 'Pai ou mãe',
  'irmao/irma': 'Irmão ou irmã',
  terceiro: 'Outra pessoa',
});

/** The lists from which borrowers choose, by their addresses. */
export const loanLists = (): Lists => ({
  '/v1/partner/sim/marital-status': MARITAL_STATUSES,
  '/v1/partner/sim/professions': [{ section: 'Profissões', data: PROFESSIONS }],
  '/v1/partner/sim/federal-unit': [{ section: 'Estados', data: ufs }],
  '/v1/partner/sim/banking-institutions': BANKS,
  '/v2/partner/bv/marital-status': withNumbers(MARITAL_STATUSES),
  '/v2/partner/bv/professions': [{ section: 'Profissões', data: withNumbers(PROFESSIONS) }],
  '/v2/partner/bv/professional-types': PROFESSIONAL_STATUSES,
  '/v2/partner/bv/nationality': named('Brasileira', 'Estrangeira'),
  '/v2/partner/bv/federal-unit': ufs,
  '/v2/partner/bv/banking-institutions': BANKS,
  '/v2/partner/bv/fuel-types': named('Flex', 'Gasolina', 'Etanol', 'Diesel', 'Elétrico'),
  '/v1/simulation/loan-reason': REASONS,
  '/v3/simulation/professional-status': PROFESSIONAL_STATUSES,
  '/v3/simulation/vehicle-owner': OWNERS,
  '/v1/refi/creditas/jobTitles': {
    jobs: named('Advogado(a)', 'Cozinheiro(a)', 'Eletricista', 'Enfermeiro(a)', 'Motorista', 'Professor(a)'),
  },
});

const MODELS: Record<string, string[]> = {
  CHEVROLET: ['Onix', 'Tracker'],
  FIAT: ['Argo', 'Toro'],
  FORD: ['Ecosport', 'Ka'],
  HONDA: ['Civic', 'Fit'],
  RENAULT: ['Duster', 'Kwid'],
  TOYOTA: ['Corolla', 'Hilux'],
  VW: ['Gol', 'Polo'],
};

/** The vehicles for which Creditas gives loans. The app needs them if the price table doesn't know the person's vehicle. */
export const creditasBrands = () => ({ brands: named(...Object.keys(MODELS)) });

export const creditasModels = (brand: string) => ({
  models: (MODELS[brand] ?? []).flatMap((model) =>
    ['1.0 Flex', '1.6 Flex Automático'].flatMap((version) =>
      ['Básico', 'Completo'].map((accessoryPackage) => ({
        model,
        modelVersion: `${model} ${version}`,
        fuelType: 'Eta./Gas.',
        accessoryPackage,
        numberOfDoors: 4,
      })),
    ),
  ),
});

/** The same vehicles in the form of BV's catalogue. */
export const bvBrands = () => named(...Object.keys(MODELS));

export const bvModels = (brand: string) =>
  (MODELS[brand] ?? []).map((model) => ({
    model: { value: model, label: model },
    type: named('Manual', 'Automático'),
  }));

export const bvVersions = (model: string, type: string) =>
  named(...['1.0', '1.6', '2.0'].map((engine) => `${model} ${engine} ${type}`));
