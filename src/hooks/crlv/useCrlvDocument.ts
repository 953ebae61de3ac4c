import { useQuery } from '@tanstack/react-query';

import { crlvClient, type CrlvRecord } from '@/api/crlv/crlvClient';
import type { TracingOptions } from '@/api/tracing/tracing';

import { findKeptCrlv, saveCrlvToStorage } from './saveCrlvToStorage';

/**
 * The PDF of a vehicle document. First it is the device's copy, and then the service's current version, which replaces the
 * copy. `url` is its address on the web, which is valid only for a while.
 */
export const useCrlvDocument = (crlv: CrlvRecord | undefined, tracing: TracingOptions) => {
  const key = [crlv?.plate, crlv?.year, crlv?.status] as const;

  const kept = useQuery({
    queryKey: ['keptCrlv', ...key],
    queryFn: async () => (await findKeptCrlv(crlv!))?.uri ?? null,
    enabled: Boolean(crlv),
    gcTime: 0,
  });

  const current = useQuery({
    queryKey: ['crlvDocument', ...key],
    queryFn: async () => {
      const { url } = await crlvClient.fetchCrlv(crlv!.plate, crlv!.year, tracing);
      return { url, source: await saveCrlvToStorage({ crlv: crlv!, crlvUri: url, model: crlv!.model ?? '-' }) };
    },
    enabled: Boolean(crlv),
    gcTime: 0,
  });

  // A file that couldn't be stored may not open either, so a stored copy is preferred.
  const source = current.data?.source ?? kept.data ?? current.data?.url;
  return {
    source,
    url: current.data?.url,
    isError: !source && current.isError && !current.isFetching,
    refetch: current.refetch,
  };
};
