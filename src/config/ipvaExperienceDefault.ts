import type { IpvaExperienceConfig, IpvaExperienceStateOptions } from './ipvaExperience';

/** How the app presents the IPVA of a year, unless the remote configuration says otherwise. */
export const ipvaExperienceOf = (ipvaYear: number): IpvaExperienceConfig => {
  const { discount, noDiscount, discountOrFebruary, inParts, byValue } = textsOf(ipvaYear);

  const state = (
    [overdueDrawerEnabled, uniqueQuotaOverdueDrawerEnabled, uniqueQuotaOverdueCreditDrawerEnabled]: Switches,
    unique: string,
    instalments: string,
    { alternativeText, moreOnUnique = unique, notes = [BEWARE] }: Exceptions = {},
  ): IpvaExperienceStateOptions => ({
    ...COMMON,
    overdueDrawerEnabled,
    uniqueQuotaOverdueDrawerEnabled,
    uniqueQuotaOverdueCreditDrawerEnabled,
    fullDialogDrawer: {
      uniqueQuota: { title: 'Cota única', text: unique, ...(alternativeText && { alternativeText }) },
      installmentQuota: { title: 'Cota parcelada', text: instalments },
    },
    carouselMoreInformationDrawer: {
      mainTitle: `Informações IPVA ${ipvaYear}`,
      uniqueQuota: { title: 'Cota única', text: moreOnUnique },
      installmentQuota: { title: 'Cota parcelada', text: [instalments, ...notes].join('\n\n') },
    },
  });

  return {
    isDefault: true,
    ipvaYear,
    statesEnabled: ['SP', 'PR', 'SC', 'RJ'],
    forceEnableIpvaScreenFeature: false,
    valueWithoutDiscountEnabled: true,
    statesOptions: {
      SP: state([true, true, true], discount, byValue, {
        alternativeText: noDiscount,
        moreOnUnique: discountOrFebruary,
      }),
      PR: state([false, false, false], discount, inParts(5)),
      SC: state([false, true, true], noDiscount, inParts(3)),
      RJ: state([false, false, false], discount, inParts(3)),
      MG: state([false, false, false], discount, inParts(3), { notes: [BEWARE, LEAST_VALUE] }),
    },
  };
};

/** Three drawers: for an overdue instalment, for an overdue single quota, and for the latter with a credit offer. */
type Switches = [boolean, boolean, boolean];

type Exceptions = { alternativeText?: string; moreOnUnique?: string; notes?: string[] };

const COMMON = {
  paymentOptions: ['CARTAO', 'PIX', 'BOLETO'],
  closeDueDateDrawerEnabled: true,
  isPaidEnabled: false,
  installmentsEnabled: true,
  installmentsLabel: 'Parcela {{value}} de 5 do IPVA',
  discountCustomText: '',
  discountCustomExtraText: '',
  discountCustomTextEnabled: false,
  discountCustomExtraTextEnabled: false,
  alertEnabled: true,
  carouselEnabled: true,
  fullDialogEnabled: true,
  fullDialogDrawerEnabled: true,
  carouselMoreInformationEnabled: true,
} satisfies Partial<IpvaExperienceStateOptions>;

const textsOf = (year: number) => {
  const unique = `Na cota única, você paga o valor total do seu IPVA ${year}`;
  return {
    discount: `${unique} com um desconto de 3% até a data do vencimento.`,
    noDiscount: `${unique} até a data do vencimento.`,
    discountOrFebruary: `${unique} com um desconto de 3% até a data do vencimento ou sem desconto até o vencimento de fevereiro.`,
    inParts: (count: number) =>
      `Na cota parcelada, o valor do seu IPVA ${year} é dividido em ${count} parcelas e você paga cada uma até a data de vencimento.`,
    byValue: `Na cota parcelada, o valor do seu IPVA ${year} é dividido com base no valor do seu IPVA:

\t- IPVA entre R$ 205,56 e R$ 274,07: em 3 vezes, de janeiro a março;
\t- IPVA entre R$ 274,08 e R$ 342,59: em 4 vezes, de janeiro a abril;
\t- IPVA acima de R$ 342,60: em 5 vezes, de janeiro a maio.`,
  };
};

const BEWARE =
  'Se atente aos prazos de vencimento. Caso você não pague alguma parcela no prazo, você precisará pagar o valor restante de uma única vez.';

const LEAST_VALUE = 'Observação: Para pagar de forma parcelada, o valor mínimo do IPVA deve ser de R$ 150,00.';
