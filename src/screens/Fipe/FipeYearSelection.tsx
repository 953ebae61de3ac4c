import { useParams } from '@/hooks/navigation/useParams';

import { FipePage } from './FipePage';
import { HeaderScreen, ListOptions } from './ListOptions';
import { useShowPrices } from './useChooseVersion';

/** Asks from which year the chosen version is. */
export const FipeYearSelection = () => {
  const { fipeCode = '', vehicleType = 0, years = [] } = useParams<'FipeYearSelection'>();
  const showPrices = useShowPrices();
  return (
    <FipePage title="Seleção de versão">
      <HeaderScreen />
      <ListOptions
        data={years}
        onPressItem={({ value }) => showPrices({ fipeCode, yearAndFuelCode: value, vehicleType })}
      />
    </FipePage>
  );
};
