import { useParams } from '@/hooks/navigation/useParams';

import { FipePage } from './FipePage';
import { HeaderScreen, ListOptions } from './ListOptions';
import { useShowPrices } from './useChooseVersion';

/** Asks for the year of the chosen version. */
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
