import { fetchCrlvs } from '@/store/crlv/actions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

/** The person's digital vehicle documents, as last fetched. They are known once `isSuccess` says so. */
export const useCrlvs = () => {
  const dispatch = useAppDispatch();
  const { crlvs, isLoadingCrlv, hasLoadedCrlv, hasFailedCrlv } = useAppSelector(({ crlv }) => crlv);
  return {
    data: crlvs,
    isLoading: isLoadingCrlv,
    isSuccess: hasLoadedCrlv,
    isError: hasFailedCrlv && !hasLoadedCrlv,
    refetch: () => dispatch(fetchCrlvs()),
  };
};
