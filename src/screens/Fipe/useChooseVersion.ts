import { CommonActions, StackActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { sendEventAndBraze } from '@/analytics/analytics';
import type { FipeCodes } from '@/api/fipe/fipeClient';
import { fetchFipeYears, useFipeByLicensePlate } from '@/hooks/fipe/useFipe';
import { useFipeContext } from '@/hooks/fipe/useFipeContext';
import type { MainRoute } from '@/navigation/routes';

/** Screens that only lead to the prices: nobody wants to go back to them. */
const STEPS: string[] = ['FipeModelSelection', 'FipeYearSelection', 'FipeHome'] satisfies MainRoute[];

/** Keeps which version the vehicle is, and shows its prices. */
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

/** Takes a version, and asks for its year where neither the plate nor the table tells. */
export const useChooseVersion = () => {
  const navigation = useNavigation();
  const showPrices = useShowPrices();
  const { yearAndFuelCode, vehicleType = 0 } = useFipeByLicensePlate().data?.vehicle ?? {};
  const [state, setState] = useState<'waiting' | 'asking' | 'failed'>('waiting');

  /** Says whether it led on. The only version was nobody's choice: going back doesn't lead to it. */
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
      // Who has gone elsewhere meanwhile stays there.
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
