import { useQuery, type UseQueryOptions } from '@tanstack/react-query';

import { type CepAddress, fetchViaCep } from '@/api/postalCode/postalCodeApi';
import type { HttpResponse } from '@/platform/http';
import { onlyDigits } from '@/utils/phone';

type Answer = HttpResponse<CepAddress>;

type LookupOptions = Omit<UseQueryOptions<Answer>, 'queryKey' | 'queryFn'> & {
  /** Told each answer once. A code that doesn't exist is an answer too. */
  onSuccess?: (answer: Answer) => void;
};

/** The address of a postal code, asked as soon as all its eight digits are there. */
export const useViaCep = (cep?: unknown, { onSuccess, ...options }: LookupOptions = {}) => {
  const code = onlyDigits(String(cep ?? ''));
  return useQuery<Answer>({
    queryKey: ['viacep', code],
    queryFn: async ({ signal }) => {
      const answer = await fetchViaCep(code);
      // A slow answer may come after another code has been typed.
      if (!signal.aborted) onSuccess?.(answer);
      return answer;
    },
    enabled: code.length === 8,
    gcTime: 0,
    ...options,
  });
};
