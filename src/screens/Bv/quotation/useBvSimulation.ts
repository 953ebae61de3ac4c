import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { bvClient } from '../bvClient';
import { type BvFormValues, useBvForm } from '../bvForm';

/** What BV offers for the answers as they stood when the screen opened. The same question isn't asked twice. */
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
