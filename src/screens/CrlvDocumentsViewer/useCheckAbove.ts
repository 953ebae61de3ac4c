import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';

import { storedCrlvPermission, useCrlvPermission } from '@/hooks/crlv/useCrlvPermission';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

/**
 * The result of the owner's face check, if it stands above the vehicle's document. If this device knows of a check, the
 * document waits for its result. Otherwise the document shows at once, and nothing pushes it down: a result that only the
 * service knew shows when the page next appears.
 */
export const useCheckAbove = (hasDocument: boolean) => {
  const { licensePlate } = useVehicle().data;
  const { status, isLoading } = useCrlvPermission();
  const appearance = `${licensePlate} ${useIsFocused()}`;
  const look = () => ({ appearance, isKnown: isOpen(storedCrlvPermission.get(licensePlate)) });
  const [found, setFound] = useState(look);
  if (found.appearance !== appearance) setFound(look());

  if (hasDocument && !found.isKnown) return { isLoading: false };
  return { isLoading, result: isOpen(status) ? status : undefined };
};

const isOpen = (status?: string) => status === 'ERROR' || status === 'CREATED';
