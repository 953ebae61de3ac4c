import { useAppSelector } from '@/store/hooks';

/** The blocks that stop the current vehicle's licensing. */
export const useVehicleBlocks = () => {
  const { blocks, isLoadingBlocks, isError, isKnown } = useAppSelector((state) => state.blocks);
  return { data: blocks, isLoading: isLoadingBlocks, isError, isKnown };
};
