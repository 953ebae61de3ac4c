import { useQuery, type UseQueryOptions } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';

import { type CepAddress, fetchViaCep } from '@/api/postalCode/postalCodeApi';
import type { HttpResponse } from '@/platform/http';
import { onlyDigits } from '@/utils/phone';

type Answer = HttpResponse<CepAddress>;

type LookupOptions = Omit<UseQueryOptions<Answer>, 'queryKey' | 'queryFn'> & {
  /** Called with the answer for each typed code. That a code doesn't exist is an answer too. */
  onSuccess?: (answer: Answer) => void;
};

/** The address of a postal code. The request starts once all eight digits are typed. */
export const useViaCep = (cep?: unknown, { onSuccess, ...options }: LookupOptions = {}) => {
  const code = onlyDigits(String(cep ?? ''));
  const query = useQuery<Answer>({
    queryKey: ['viacep', code],
    queryFn: () => fetchViaCep(code),
    enabled: code.length === 8,
    gcTime: 0,
    ...options,
  });

  // This isn't in the query function, because a second field with the same code shares the answer and must get it too.
  const { data } = query;
  const tell = useEffectEvent((answer: Answer) => onSuccess?.(answer));
  useEffect(() => {
    if (data) tell(data);
  }, [data]);

  return query;
};
