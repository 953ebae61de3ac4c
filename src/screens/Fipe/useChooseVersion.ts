import { CommonActions, StackActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { sendEventAndBraze } from '@/analytics/analytics';
import type { FipeCodes } from '@/api/fipe/fipeClient';
import { fetchFipeYears, useFipeByLicensePlate } from '@/hooks/fipe/useFipe';
import { useFipeContext } from '@/hooks/fipe/useFipeContext';
import type { MainRoute } from '@/navigation/routes';

/** These screens only lead to the prices, so they are removed when the prices open. */
const STEPS: string[] = ['FipeModelSelection', 'FipeYearSelection', 'FipeHome'] satisfies MainRoute[];

/** Saves the vehicle's version and shows its prices. */
export const useShowPrices = () => {
  const navigation = useNavigation();
  const { current, setCurrentFipeParams } = useFipeContext();

  return (codes: FipeCodes) => {
    if (current && current.fipeCode !== codes.fipeCode) sendEventAndBraze('ALTEROU_MODELO');
    setCurrentFipeParams(codes);
    navigation.dispatch((state) => {
      const prices = state.routes.find(({ name }) => name === 'FipeHome') ?? { name: 'FipeHome' };
      const routes = [...state.routes.filter(({ name }) => !STEPS.includes(name)), prices];
      return CommonActions.reset({ ...state, routes, index: routes.length - 1 } as typeof state);
    });
  };
};

/** Uses a version. If neither the plate nor the table gives its year, it asks for that. */
export const useChooseVersion = () => {
  const navigation = useNavigation();
  const showPrices = useShowPrices();
  const { yearAndFuelCode, vehicleType = 0 } = useFipeByLicensePlate().data?.vehicle ?? {};
  const [state, setState] = useState<'waiting' | 'asking' | 'failed'>('waiting');

  /**
   * Returns true if the next screen has opened. If there was only one version, this screen is removed, because there was
   * nothing to choose.
   */
  const choose = async (fipeCode: string, isOnly = false) => {
    if (yearAndFuelCode && vehicleType) {
      showPrices({ fipeCode, yearAndFuelCode, vehicleType });
      return true;
    }
    setState('asking');
    try {
      const { years, vehicleType: found } = await fetchFipeYears(fipeCode);
      const type = found || vehicleType;
      setState('waiting');
      // If the person has gone to another screen meanwhile, they stay there.
      if (!navigation.isFocused()) return true;
      if (years.length === 1) showPrices({ fipeCode, yearAndFuelCode: years[0]!.value, vehicleType: type });
      else {
        const open = isOnly ? StackActions.replace : StackActions.push;
        navigation.dispatch(open('FipeYearSelection', { fipeCode, vehicleType: type, years }));
      }
      return true;
    } catch {
      setState('failed');
      return !navigation.isFocused();
    }
  };

  return {
    choose,
    isAsking: state === 'asking',
    hasFailed: state === 'failed',
    forgetFailure: () => setState('waiting'),
  };
};
