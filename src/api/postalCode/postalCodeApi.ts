import { createHttpClient, path } from '@/platform/http';
import { LOCAL_BACKEND } from '@/platform/localBackend';

/** What the public lookup knows of a postal code. For a code that doesn't exist it says `erro` and nothing else. */
export type CepAddress = {
  erro?: boolean | string;
  logradouro?: string;
  bairro?: string;
  localidade?: string;
  uf?: string;
};

/** A service of others: it gets none of the app's own headers. */
export const viaCepClientInstance = createHttpClient(process.env.EXPO_PUBLIC_POSTAL_CODE_URL ?? `${LOCAL_BACKEND}/ws`);

export const fetchViaCep = (code: string) => viaCepClientInstance.get<CepAddress>(path`/${code}/json/`);
