import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { renew } from '@/api/queryClient';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { HomeLoadingVehicle } from '@/components/loaders/HomeLoadingVehicle';
import { Box, Typography } from '@/design-system';

import { usePoolingQuotationJustos } from '../justosQueries';
import { QuotationEnd } from '../questions/JustosQuizError';
import { failureType, useToken } from '../questions/useStep';
import { useShowOverServices } from '../routes';

/** Shown until the price has come. */
export const JustosPricingLoading = () => {
  const showOverServices = useShowOverServices();
  const token = useToken('questions');
  const { data, error, isError, startAgain } = usePoolingQuotationJustos(token);

  const quotation = data?.validated ? data.quotation : undefined;
  const leadOn = useEffectEvent(() => {
    void renew(['useQuotationInsuranceJustos']);
    showOverServices({ name: 'JustosPricing', params: { offer: { ...quotation!, token } } });
  });
  const isThere = useIsFocused() && Boolean(quotation);
  useEffect(() => {
    if (isThere) leadOn();
  }, [isThere]);

  if (isError) return <QuotationEnd type={failureType(error)} onRetry={startAgain} />;
  return (
    <ServicesLayout>
      <Box flexGrow={1} justifyContent="center">
        <HomeLoadingVehicle
          renderContentBelowLoader={() => (
            <Typography align="center" role="status">
              Estamos montando seu orçamento
            </Typography>
          )}
        />
      </Box>
    </ServicesLayout>
  );
};
