import { useAppSelector } from '@/store/hooks';

/** The person's digital vehicle documents, as last fetched. They are known once `isSuccess` says so. */
export const useCrlvs = () => {
  const { crlvs, isLoadingCrlv, hasLoadedCrlv } = useAppSelector(({ crlv }) => crlv);
  return { data: crlvs, isLoading: isLoadingCrlv, isSuccess: hasLoadedCrlv };
};
