import { useAppSelector } from '@/store/hooks';

/** The person's digital vehicle documents, as last fetched. */
export const useCrlvs = () => {
  const { crlvs, isLoadingCrlv } = useAppSelector(({ crlv }) => crlv);
  return { data: crlvs, isLoading: isLoadingCrlv };
};
