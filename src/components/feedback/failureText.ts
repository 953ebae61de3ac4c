import { HttpError } from '@/platform/http';

/** The message for a person whose press failed. */
export const failureText = (error: unknown) =>
  error instanceof HttpError && !error.response
    ? 'Não conseguimos falar com o Tarvio. Confira sua conexão e tente de novo.'
    : 'O Tarvio está com um problema agora. O que você preencheu continua aqui: tente de novo em instantes.';
