import { HttpError, httpStatus } from '@/platform/http';

/** A service refuses what was typed with one of these. */
const REFUSALS: unknown[] = [400, 422];

/** The message for a person whose press failed. */
export const failureText = (error: unknown) => {
  if (error instanceof HttpError && !error.response) {
    return 'Não conseguimos falar com o Tarvio. Confira sua conexão e tente de novo.';
  }
  return REFUSALS.includes(httpStatus(error))
    ? 'O Tarvio não aceitou estes dados. O que você preencheu continua aqui: confira e tente de novo.'
    : 'O Tarvio está com um problema agora. O que você preencheu continua aqui: tente de novo em instantes.';
};
