import { getConfig } from '@/config/remoteValues';
import { getTestABConfig } from '@/config/testAB';
import { colors } from '@/design-system';
import type { UseCaseChoice } from '@/store/onboarding/onboarding';

import type { UseCaseCardProps } from './UseCaseCard';

export type UseCase = Omit<UseCaseCardProps, 'onPress'> & { useCase: UseCaseChoice; identifier: Identifier };

/** The names of the use cases in the push platform's analytics. */
type Identifier = 'debitos' | 'veiculo' | 'cnh' | 'crlv';

/** The topics that a new person can choose from. The remote record may replace the texts. */
const USE_CASES = {
  debits: {
    useCase: 'DEBITOS',
    identifier: 'debitos',
    title: 'Consultar e pagar débitos',
    content: 'Pague seu licenciamento, multas e IPVA aqui no Tarvio',
    icon: 'Dinheiro',
    bg: colors.brand_primary_light,
    color: 'neutral_darkest',
  },
  vehicle: {
    useCase: 'Veículo',
    identifier: 'veiculo',
    title: 'Situação do veículo',
    content: 'Veja as informações do seu veículo, tabela FIPE e mais',
    icon: 'Automovel',
    bg: colors.brand_primary,
    color: 'neutral_darkest',
  },
  cnh: {
    useCase: 'CNH',
    identifier: 'cnh',
    title: 'Ver minha CNH',
    content: 'Confira os principais dados da sua Carteira Nacional de Habilitação',
    icon: 'CNH',
    bg: colors.brand_primary_darkest,
    color: 'neutral_white',
  },
  crlv: {
    useCase: 'CRLV',
    identifier: 'crlv',
    title: 'Documento Digital (CRLV)',
    content: 'Garanta o documento de forma rápida e simples (válido para SP, PR e MG).',
    icon: 'CRLV',
    bg: colors.brand_primary_darkest,
    color: 'neutral_white',
  },
} satisfies Record<string, UseCase>;

/** The onboarding stack always offers the debits. It treats an empty remote text as a missing one. */
export const getUseCases = (isInOnboardingStack = false) => {
  const { cardDebitsOnboarding, testABOnboardingCRLV } = getTestABConfig();
  const hasLicense = getConfig('is_cnh_use_case_card_on');
  const isShown = {
    debits: isInOnboardingStack || cardDebitsOnboarding,
    vehicle: true,
    cnh: hasLicense,
    crlv: testABOnboardingCRLV && !hasLicense,
  };

  const withTexts = (name: keyof typeof USE_CASES): UseCase => {
    const { title, content, ...useCase } = USE_CASES[name];
    const textOf = (remote: string | null | undefined, builtIn: string) =>
      isInOnboardingStack ? remote || builtIn : (remote ?? builtIn);
    return {
      ...useCase,
      title: textOf(getConfig(`title_card_${name}_onboarding`), title),
      content: textOf(getConfig(`message_card_${name}_onboarding`), content),
    };
  };

  return (['debits', 'vehicle', 'cnh', 'crlv'] as const).filter((name) => isShown[name]).map(withTexts);
};
