export type StepTexts = {
  title: string;
  subtitle: string;
  helpButton: { active: boolean; title: string; message: string };
};

/** The texts and options of the onboarding steps. The back end may send its own. Until then, the app uses these. */
export type OnboardingTexts = {
  valueProposition: { title: string; subtitle: string }[];
  authentication: { title: string; subtitle: string };
  setupMoment: {
    name: StepTexts;
    email: StepTexts;
    vehicle: StepTexts & { inputs: { licensePlate: boolean; renavam: boolean } };
    cnhState: StepTexts & { states: { label: string; value: string }[] };
    cpf: StepTexts;
    cnh: StepTexts & { inputs: Record<string, string[]> };
  };
};

const step = (title: string, subtitle: string): StepTexts => ({
  title,
  subtitle,
  helpButton: { active: false, title: '', message: '' },
});

export const defaultOnboardingTexts: OnboardingTexts = {
  valueProposition: [
    {
      title: 'O Tarvio resolve seus débitos',
      subtitle: 'Licenciamento, IPVA e multas em um só lugar, sem filas e em poucos cliques.',
    },
    {
      title: 'O documento do seu veículo sempre em mãos',
      subtitle: 'No Tarvio você tem o CRLV Digital em mãos, mesmo sem internet!',
    },
  ],
  authentication: {
    title: 'Qual o número do seu celular?',
    subtitle: 'Vamos te enviar um código via SMS para garantir a segurança da sua conta',
  },
  setupMoment: {
    name: step('Qual seu nome?', 'Para eu te conhecer melhor'),
    email: step('Qual o seu e-mail?', 'Só vamos te enviar e-mails importantes sobre os seus pedidos e nossos serviços'),
    vehicle: {
      ...step(
        'Você pode me dizer qual a placa do veículo?',
        'Assim conseguimos te mostrar a situação do seu veículo para você dirigir tranquilo',
      ),
      inputs: { licensePlate: true, renavam: false },
    },
    cnhState: {
      ...step('De qual estado é a sua CNH?', 'Assim conseguimos confirmar as suas informações com o Detran'),
      states: [
        { label: 'São Paulo', value: 'SP' },
        { label: 'Paraná', value: 'PR' },
        { label: 'Minas Gerais', value: 'MG' },
        { label: 'Rio de Janeiro', value: 'RJ' },
        { label: 'Santa Catarina', value: 'SC' },
        { label: 'Outro Estado', value: 'NDA' },
      ],
    },
    cpf: step('Você pode me dizer o seu CPF?', 'Precisamos deste dado para reforçar a segurança da sua conta'),
    cnh: {
      ...step(
        'Precisamos de algumas informações da sua CNH!',
        'Assim conseguimos te mostrar a pontuação da sua CNH para você consultar quando quiser',
      ),
      inputs: Object.fromEntries(['PR', 'SC', 'MG', 'RJ', 'SP'].map((state) => [state, ['registerNumber']])),
    },
  },
};
