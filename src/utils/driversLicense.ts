import { isNullish } from './nested';

/** The inputs of the driver's-licence form. */
export const inputTypes = {
  FULL_NAME: 'fullName',
  RG: 'rg',
  REGISTER_NUMBER: 'registerNumber',
  EXPIRATION_DATE: 'expirationDate',
  FIRST_CNH: 'firstCnh',
  BIRTH_DATE: 'birthDate',
  EMISSION_DATE: 'emissionDate',
  RENACH: 'renach',
  MIRROR: 'mirror',
  SECURITY_CODE: 'securityCode',
} as const;

/** What the loader says, in turn, while the licence is fetched. */
export const cnhLoaderSteps = [
  'Buscando os dados de sua CNH',
  'Analisando a situação do seu documento',
  'Iniciando a validação das informações',
  'Garantindo a proteção dos seus dados',
];

/** No points is a value too. */
export const hasPoints = (points: unknown) => !isNullish(points);

/** Which data a licence error is about: "cpf, cnh". */
export const getErrorType = (text = '') =>
  ['cpf', 'cnh', 'estado'].filter((kind) => text.toLowerCase().includes(kind)).join(', ');
