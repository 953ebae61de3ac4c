import { useAppSelector } from '@/store/hooks';

/** What keeps the current vehicle from being licensed. */
export const useVehicleBlocks = () => {
  const { blocks, isLoadingBlocks, isError, isKnown } = useAppSelector((state) => state.blocks);
  return { data: blocks, isLoading: isLoadingBlocks, isError, isKnown };
};
