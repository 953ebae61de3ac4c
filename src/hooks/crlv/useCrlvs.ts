import { fetchCrlvs } from '@/store/crlv/actions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

/** The person's digital vehicle documents from the last request. They are known only once `isSuccess` is true. */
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
