import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { bvClient } from '../bvClient';
import { type BvFormValues, useBvForm } from '../bvForm';

/** BV's offers for the answers from when the screen opened. For the same answers, there is only one request. */
export const useBvSimulation = () => {
  const { getValues } = useBvForm();
  const [request] = useState(() => requestOf(getValues()));
  return useQuery({
    queryKey: ['BvSimulation', request],
    queryFn: () => bvClient.createCreditSimulation(request),
    retryOnMount: true,
  });
};

const requestOf = ({ credit, user: { cpf, phone }, vehicle }: BvFormValues) => ({
  credit: credit!,
  user: { cpf, phone },
  vehicle,
});
