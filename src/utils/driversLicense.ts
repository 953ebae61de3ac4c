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

/** The texts that the loader shows, in turn, while the app fetches the licence. */
export const cnhLoaderSteps = [
  'Buscando os dados de sua CNH',
  'Analisando a situação do seu documento',
  'Iniciando a validação das informações',
  'Garantindo a proteção dos seus dados',
];

/** 0 points is a value too. */
export const hasPoints = (points: unknown) => !isNullish(points);

/** The data that a licence error is about, such as "cpf, cnh". */
export const getErrorType = (text = '') =>
  ['cpf', 'cnh', 'estado'].filter((kind) => text.toLowerCase().includes(kind)).join(', ');
