import type {
  DriverLicenseFine,
  DriverLicenseRecord,
  DriversLicenseError,
  LicenseErrorTexts,
} from '../../src/api/driversLicense/driverLicenseRecord.ts';
import { inDays, inDaysShown } from './dates.ts';

type Situation = { cpf: string; license?: Partial<DriverLicenseRecord>; refusal?: LicenseRefusal };

export type LicenseRefusal = { status: number; body: DriversLicenseError };

/** One CPF for each situation of a driver's licence. Any other CPF has a licence with a few points. */
export const licenseSituations = (): Record<string, Situation> => ({
  'Perto do limite de pontos': { cpf: '11122233396', license: points('ATTENTION', [2, 3, 2, 3, 1, 1, 0]) },
  'CNH suspensa': {
    cpf: '22233344405',
    license: {
      ...points('ERROR', [6, 4, 4, 3, 2]),
      situation: 'SUSPENSA',
      expiration: {
        date: inDaysShown(900),
        status: 'SUSPENDED',
        drawer: { title: 'Sua CNH está suspensa', info: 'Você não pode dirigir até cumprir o prazo da suspensão.' },
      },
    },
  },
  'Sem pontos': { cpf: '33344455508', license: points('OK', []) },
  'Pontos indisponíveis': { cpf: '44455566619', license: { points: { total: null, limit: 40 }, score: 0 } },
  'CNH vencida, que pode ser atualizada': {
    cpf: '55566677720',
    license: {
      activeUpdate: { enabled: true },
      expiration: {
        date: inDaysShown(-45),
        status: 'ANNULLED',
        drawer: { title: 'Sua CNH venceu', info: 'Você não pode dirigir com a CNH vencida há mais de 30 dias.' },
      },
    },
  },
  'CNH que já pode ser renovada': {
    cpf: '10020030088',
    license: {
      expiration: {
        date: inDaysShown(25),
        status: 'ALERT',
        drawer: {
          title: 'Já pode renovar',
          info: 'A renovação pode ser feita a partir de 30 dias antes do vencimento.',
        },
      },
    },
  },
  'CNH que não é mais atualizada': {
    cpf: '66677788830',
    license: { stopUpdating: true, searchDate: `${inDays(-200)}T13:00:00.000Z` },
  },
  'CNH não encontrada': { cpf: '77788899941', refusal: licenseRefusals.notFound },
  'Detran fora do ar': { cpf: '88899900078', refusal: licenseRefusals.unavailable },
  'Versão antiga do app': { cpf: '99900011112', refusal: licenseRefusals.outOfDate },
});

const refusal = (status: number, name: string, retryable: boolean, modal: LicenseErrorTexts): LicenseRefusal => ({
  status,
  body: { name: `DriversLicenseError ${name}`.trim(), data: { retryable, modal } },
});

export const licenseRefusals = {
  notFound: refusal(404, '', false, {
    icon: 'red',
    title: 'CNH não encontrada',
    subTitle: 'Não encontramos uma CNH com esse CPF.',
    subTitleDrawer: 'Não encontramos uma CNH com esse CPF no estado que você escolheu.',
    buttonText: 'Entendi',
  }),
  unavailable: refusal(503, '', true, {
    icon: 'yellow',
    title: 'Detran fora do ar',
    subTitle: 'O Detran não está respondendo.',
    subTitleDrawer: 'O Detran não está respondendo. Tente de novo em alguns minutos.',
    buttonText: 'Tentar de novo',
    secondButtonText: 'Agora não',
  }),
  outOfDate: refusal(426, 'OutOfDateAppError', true, {
    icon: 'info',
    title: 'Atualize o app',
    subTitle: 'Para ver sua CNH, você precisa da versão mais nova do app.',
    subTitleDrawer: 'Para ver sua CNH, você precisa da versão mais nova do app.',
    buttonText: 'Atualizar',
  }),
  wrongNumber: refusal(422, '', true, {
    icon: 'red',
    title: 'Número de registro inválido',
    subTitle: 'Confira o número de registro da sua CNH.',
    subTitleDrawer: 'Confira o número de registro da sua CNH: ele tem 11 dígitos.',
    buttonText: 'Corrigir',
  }),
  numberMissing: refusal(422, 'DriversLicenseMissingRegistrationNumberError', true, {
    icon: 'yellow',
    title: 'Falta um dado da sua CNH',
    subTitle: 'Informe o número de registro para ver sua CNH.',
    subTitleDrawer: 'O Detran passou a pedir o número de registro. Informe o da sua CNH para continuar a vê-la aqui.',
    buttonText: 'Atualizar',
  }),
  unreadable: refusal(422, '', true, {
    icon: 'camera',
    title: 'Não conseguimos ler o QR Code',
    subTitle: 'Tire a foto de novo.',
    subTitleDrawer: 'Tire a foto de novo, com o QR Code inteiro, nítido e sem reflexos.',
    buttonText: 'Tirar outra foto',
    secondButtonText: 'Pular cadastro da CNH',
  }),
};

/** The traffic department's data about a licence. */
export const licenseOf = (cpf: string, state: string, registrationNumber: string): DriverLicenseRecord => ({
  id: Number(cpf.slice(0, 9)),
  registrationNumber,
  number: registrationNumber,
  cpf,
  name: 'MARIA APARECIDA SOUZA',
  state,
  searchDate: `${inDays(0)}T12:00:00.000Z`,
  stopUpdating: false,
  activeUpdate: { enabled: false, awaitForRetry: false },
  status: 'OK',
  situation: 'REGULAR',
  breakdown: null,
  ...points('OK', [2, 5]),
  expiration: { date: inDaysShown(900), status: 'OK' },
  category: {
    label: 'AB',
    icons: ['Moto', 'Automovel'],
    description:
      'Com a categoria A você dirige motos, motonetas e triciclos. Com a B, carros de até 3.500 kg e oito lugares, fora o do motorista.',
  },
  observations: [
    { label: 'A', description: 'Uso obrigatório de lentes corretivas.' },
    { label: 'EAR', description: 'Exerce atividade remunerada.' },
  ],
  issuingAgency: `DETRAN ${state}`,
  firstLicenseDate: '14/06/2009',
  mocked: false,
  ...Object.values(licenseSituations()).find((situation) => situation.cpf === cpf)?.license,
});

const INFRACTIONS: [severity: string, points: number, value: number, description: string][] = [
  ['LEVE', 3, 88.38, 'Estacionar afastado da guia'],
  ['MEDIA', 4, 130.16, 'Transitar em velocidade até 20% acima da máxima'],
  ['GRAVE', 5, 195.23, 'Estacionar na calçada'],
  ['GRAVE', 5, 195.23, 'Deixar de usar o cinto de segurança'],
  ['GRAVISSIMA', 7, 293.47, 'Avançar o sinal vermelho'],
  ['Indisponível', 0, 130.16, 'Infração em análise'],
  ['AUTOSSUSPENSIVA', 0, 2934.7, 'Dirigir sob a influência de álcool'],
];

const fineOf = (infraction: number, index: number): DriverLicenseFine => {
  const [severity, score, value, description] = INFRACTIONS[infraction]!;
  return {
    severity,
    gravidade: severity,
    points: score,
    value,
    description,
    date: inDaysShown(-30 * (index + 1)),
    time: `${8 + index}:15`,
    city: 'São Paulo',
    address: 'Av. Paulista, 1578',
    auto_infracao: `5C${200_000 + index}`,
    organ: 'DETRAN',
    status: 'Pontuação ativa',
    licensePlate: 'ABC1D23',
    dueDate: inDaysShown(30 - 30 * index),
  };
};

const points = (status: string, infractions: number[]): Partial<DriverLicenseRecord> => {
  const fines = infractions.map(fineOf);
  const total = fines.reduce((sum, fine) => sum + fine.points!, 0);
  const verySeriousInfractions = fines.filter(({ severity }) => severity === 'GRAVISSIMA').length;
  return {
    score: total,
    verySeriousInfractions,
    // Each very serious fine lowers the limit.
    points: { total, limit: [40, 30][verySeriousInfractions] ?? 20, status, fines },
  };
};
