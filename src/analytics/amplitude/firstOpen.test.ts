import { getTestABConfig } from '@/config/testAB';

import { getAmplitudeInitialEvents } from './firstOpen';

it('names the group of every experiment, before and after the remote values came', () => {
  const builtIn = getAmplitudeInitialEvents(getTestABConfig());
  expect(Object.keys(builtIn)).toHaveLength(49);
  expect(builtIn).toMatchObject({
    TECH_REMOTE_CONFIG_CARREGADO_COM_SUCESSO: false,
    ONBOARDING_REFACTOR: '-',
    TOUR_PAGAMENTOS: 'Grupo controle',
    VEHICLE_ASSIST_REMOTE_CONFIG: 'Grupo controle',
    TESTE_COMPARACAO_TAXA_DE_JUROS_CREDITO: 'Não vê',
  });

  expect(
    getAmplitudeInitialEvents({
      ...getTestABConfig(),
      isFromDefault: false,
      testABRefactoredOnboarding: 'control',
      testABNewCrlvCard: 'test',
      onboardingLite: true,
      tourDrawerDebits: 'A',
      homeDebitsPaymentButtonText: { test: true, value: 'Pagar' },
      fipeButton: { test: true },
      credit_comparison_screen: 'BOTH',
    }),
  ).toMatchObject({
    TECH_REMOTE_CONFIG_CARREGADO_COM_SUCESSO: true,
    ONBOARDING_REFACTOR: 'Grupo Controle',
    TESTE_AB_NEW_CRLV_CARD: 'Grupo Teste',
    ONBOARDING_LITE: 'Grupo teste',
    TOUR_PAGAMENTOS: 'Grupo teste',
    TELA_HOME_DEBITS_PAYMENT_TEXT: 'Grupo teste "Pagar"',
    BOTAO_FIPE: 'Grupo teste',
    TESTE_COMPARACAO_TAXA_DE_JUROS_CREDITO: 'Ambos',
  });
});
