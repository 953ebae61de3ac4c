import { useEffect, useState } from 'react';

const PATIENCE = 3000;

/** Whether a page still waits for all of its answers at once: a late one must not keep the others from the person. */
export const useIsPatient = (patience = PATIENCE) => {
  const [isPatient, setPatient] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setPatient(false), patience);
    return () => clearTimeout(timer);
  }, [patience]);
  return isPatient;
};
