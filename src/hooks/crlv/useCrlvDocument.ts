import { useQuery } from '@tanstack/react-query';

import { crlvClient, type CrlvRecord } from '@/api/crlv/crlvClient';
import type { TracingOptions } from '@/api/tracing/tracing';

import { findKeptCrlv, saveCrlvToStorage } from './saveCrlvToStorage';

/**
 * The PDF of a vehicle document: the device's copy at once, then the one that the service has now, which takes the copy's
 * place. Its address on the web comes with it and holds for a while only.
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

  // What couldn't be kept may not open either: a copy goes before it.
  const source = current.data?.source ?? kept.data ?? current.data?.url;
  return {
    source,
    url: current.data?.url,
    isLoading: !source && (kept.isLoading || current.isFetching),
    isError: !source && current.isError && !current.isFetching,
    refetch: current.refetch,
  };
};
