import { useEffect, useState } from 'react';

import { type Car, getCars, onCarsChange } from '@/api/auth/cars';

/** The vehicle documents on the device. Undefined until they have been read. */
export const useKeptCars = () => {
  const [cars, setCars] = useState<Car[]>();
  useEffect(() => {
    const read = () => void getCars().then(setCars);
    read();
    return onCarsChange(read);
  }, []);
  return cars;
};
