/** What an insurer has to say of its product: the number at the supervisor, who guarantees it and who sells it. */

/** Under each plan that is offered. */
export const insuranceLegalLine =
  process.env.EXPO_PUBLIC_INSURANCE_LEGAL_LINE ?? 'Seguro garantido pela Suhai Seguradora e intermediado pelo Tarvio.';

/** Under the insurance that somebody has. */
export const policyLegalLine =
  process.env.EXPO_PUBLIC_POLICY_LEGAL_LINE ??
  'O seguro é da Suhai Seguradora e está registrado na SUSEP. O Tarvio é o intermediário.';

/** Under each plan of the insurance by subscription. */
export const justosLegalLine =
  process.env.EXPO_PUBLIC_JUSTOS_LEGAL_LINE ??
  'Seguro de automóvel garantido pela Justos e intermediado pela corretora da Justos e pelo Tarvio. O número do processo na SUSEP está nas condições gerais.';
