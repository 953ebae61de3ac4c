import { useNavigation } from '@react-navigation/native';

import type { FipeMonthPrice } from '@/api/fipe/fipeClient';
import { Loading } from '@/components/feedback/Loading';
import { Box, Typography } from '@/design-system';

import { FipeErrorScreen, kindOf } from './FipeErrorScreen';
import { FipePage } from './FipePage';
import { CountSection, PriceItem, useCurrentPrices, VehicleInfo } from './prices';

/** The vehicle's monthly prices, grouped by year. */
export const FipeHistory = () => {
  const navigation = useNavigation();
  const history = useCurrentPrices();
  const prices = history.data?.prices ?? [];
  const hasFailed = history.isError && !history.isFetching;

  return (
    <FipePage
      title="Histórico"
      rightIcon="Ajuda"
      rightIconText="Sobre"
      onRightIconPress={() => navigation.navigate('AboutFipe')}
    >
      <VehicleInfo />
      {hasFailed ? (
        <FipeErrorScreen errorType={kindOf(history.error)} onRetry={() => void history.refetch()} />
      ) : (
        <Box px="24px">
          <CountSection fipeValue={prices[0]} />
          {!history.data && <Loading label="Carregando o histórico" />}
          {byYear(prices).map(([year, months]) => (
            <Box key={year} mb="24px">
              <Typography type="subtitle2" role="heading">
                {year}
              </Typography>
              {months.map((price, index) => (
                <PriceItem key={price.month} {...price} hasBorder={index < months.length - 1} />
              ))}
            </Box>
          ))}
        </Box>
      )}
    </FipePage>
  );
};

/** The newest year is first. Its months keep their order. */
const byYear = (prices: FipeMonthPrice[]) => {
  const years = new Map<number, FipeMonthPrice[]>();
  for (const price of prices) {
    const year = Number(price.year);
    years.set(year, [...(years.get(year) ?? []), price]);
  }
  return [...years].sort(([one], [other]) => other - one);
};
