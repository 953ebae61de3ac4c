/** Under each insurance plan: the number of the product at the supervisor, who guarantees it and who sells it. */
export const insuranceLegalLine =
  process.env.EXPO_PUBLIC_INSURANCE_LEGAL_LINE ?? 'Seguro garantido pela Suhai Seguradora e intermediado pelo Tarvio.';
