import { HttpError } from '@/platform/http';

/** What to tell somebody whose press came to nothing. */
export const failureText = (error: unknown) =>
  error instanceof HttpError && !error.response
    ? 'Não conseguimos falar com o Tarvio. Confira sua conexão e tente de novo.'
    : 'O Tarvio está com um problema agora. O que você preencheu continua aqui: tente de novo em instantes.';
