import { randomUUID } from 'node:crypto';

import type { InsurancePartner } from '../../src/api/insurance/insurance.ts';
import type {
  CoverageSuhai,
  FindQuotationOutput,
  InstallmentSuhai,
  Quotation,
  QuotationData,
  QuotationInput,
  QuotationsResponse,
} from '../../src/api/insurance/quotations.ts';
import type { FipeSeed } from './fipe.ts';
import type { VehicleSeed } from './vehicles.ts';

/**
 * The last quotation for a vehicle, and the person who got it. If it came with the vehicle, it belongs to the person who
 * registers the vehicle.
 */
export type QuotationSeed = Pick<FindQuotationOutput, 'params' | 'quotation'> & { createdAt: string; userId?: string };

const PLANS = [
  {
    title: 'Essencial',
    description: 'Roubo e furto, com assistência 24h',
    coverage: { coverageCode: 1003, name: 'Seguro (sem guincho ilimitado) Roubo/Furto Total + Assistência 24h' },
    share: 0.021,
    hasCollision: false,
  },
  {
    title: 'Completo',
    description: 'Roubo, furto e perda total, com assistência 24h',
    coverage: {
      coverageCode: 1009,
      name: 'Seguro Roubo/Furto Total e de Perda Total por Colisão/Danos + Assistência 24h',
    },
    share: 0.034,
    hasCollision: true,
  },
];

const MOST_INSTALLMENTS = 10;
const MONTHLY_INTEREST = 0.0149;
const IOF = 0.0738;

/** Interest starts with the second instalment. All amounts are whole centavos. */
const installmentsOf = (yearly: number): InstallmentSuhai[] =>
  Array.from({ length: MOST_INSTALLMENTS }, (_, index) => {
    const number = index + 1;
    const interestPercentage = Number((index * MONTHLY_INTEREST * 100).toFixed(2));
    const value = money((yearly * (1 + interestPercentage / 100)) / number);
    const totalPrice = money(value * number);
    return {
      number,
      value,
      totalPrice,
      interestPercentage,
      interest: money(totalPrice - yearly),
      iof: money(yearly * IOF),
    };
  });

const money = (reais: number) => Number(reais.toFixed(2));

/** The insurers' offers for a vehicle of this price. */
export const plansOf = (partners: InsurancePartner[], price: number): QuotationsResponse[] =>
  PLANS.map(({ title, description, coverage, share, hasCollision }) => ({
    sectionTitle: title,
    sectionDescription: description,
    quotations: partners.map((partner): Quotation => {
      const installments = installmentsOf(money(price * share));
      return {
        partnerIcon: partner,
        protocol: randomUUID(),
        princePerMonth: installments.at(-1)!.value,
        cardDescription: description,
        quotation: { ...coverage, installments } satisfies CoverageSuhai,
        coverages: [
          {
            title: 'Coberturas',
            subtitle: 'Até 100% do valor da tabela FIPE',
            enableConditionUse: false,
            items: [
              { text: 'Roubo e furto', enable: true },
              { text: 'Perda total por colisão, enchente ou incêndio', enable: hasCollision },
              { text: 'Danos a terceiros', enable: false },
            ],
          },
          {
            title: 'Assistência 24h',
            subtitle: 'Em todo o Brasil',
            enableConditionUse: true,
            items: [
              { text: 'Guincho de 200 km', enable: true },
              { text: 'Chaveiro e troca de pneu', enable: true },
            ],
          },
        ],
      };
    }),
  }));

const OWNER = {
  name: 'Caio Brandel',
  cpf: '52998224725',
  birthDate: '18-04-1988',
  maritalStatus: 2,
  gender: 2,
};

/** A quotation for the first version of the vehicle in the price table. */
export const quotationExample = (
  { id, brand, manufacturerYear, modelYear }: VehicleSeed,
  [version]: FipeSeed['versions'],
  partner: InsurancePartner,
): QuotationSeed => {
  const fipeCode = version!.value;
  const data: QuotationData = {
    user: {
      ...OWNER,
      phone: '',
      address: {
        street: 'Avenida Paulista',
        number: '1578',
        neighborhood: 'Bela Vista',
        city: 'São Paulo',
        state: 'SP',
      },
    },
    mainDriver: OWNER,
    vehicle: {
      vehicleId: id,
      brand,
      model: fipeCode,
      fipeCode,
      isNew: 'N',
      manufactureYear: manufacturerYear,
      modelYear,
      useDut: 1,
      useType: 1,
      QuizParkAtHomeQuestion: 1,
      QuizParkAtWorkQuestion: 1,
      QuizParkAtSchoolQuestion: 1,
      QuizParkAtOtherWhenNotUsingQuestion: 'S',
      cep: 1_310_100,
    },
  };
  const params: QuotationInput = { partners: [partner], data };
  return { params, quotation: plansOf([partner], version!.price), createdAt: new Date().toISOString() };
};

const numbered = (labels: Record<number, string>, useType: number | null, tags: string[] = []) =>
  Object.entries(labels).map(([value, label]) => ({ label, value: Number(value), useType, tags }));

/** The uses of a vehicle, with the codes from its registration. */
export const usagesOf = (type?: string) =>
  type === 'MOTO'
    ? [
        { label: 'Para ir e voltar do trabalho', value: 1, useType: 1, tags: [] },
        { label: 'Só para passear', value: 1, useType: 3, tags: [] },
        ...numbered({ 21: 'Para entregas' }, 2),
        ...numbered({ 9: 'Autoescola', 17: 'Mototáxi', 20: 'Escolta e segurança', 23: 'Moto elétrica' }, 2, ['Outras']),
        ...numbered({ 14: 'Competição' }, null, ['Outras']),
      ]
    : [
        { label: 'Para ir e voltar do trabalho', value: 1, useType: 1, tags: [] },
        { label: 'Só para passear', value: 1, useType: 3, tags: [] },
        ...numbered({ 19: 'Transporte por aplicativo' }, 2),
        ...numbered({ 2: 'Locação anual', 3: 'Locação avulsa', 7: 'Táxi', 9: 'Autoescola' }, 2, ['Outras']),
        ...numbered({ 14: 'Competição', 16: 'Test drive' }, null, ['Outras']),
      ];

const SUHAI_CODE = '04952';

export const INSURERS = [
  {
    section: 'Mais escolhidas',
    data: [
      { label: 'Suhai', value: SUHAI_CODE },
      { label: 'Seguradora do Vale', value: '90011' },
    ],
  },
  {
    section: 'Todas',
    data: [
      { label: 'Companhia Aurora de Seguros', value: '90022' },
      { label: 'Horizonte Seguros', value: '90033' },
      { label: 'Seguradora do Vale', value: '90011' },
      { label: 'Suhai', value: SUHAI_CODE },
    ],
  },
];
