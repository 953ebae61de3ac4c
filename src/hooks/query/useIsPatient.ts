import { useEffect, useState } from 'react';

const PATIENCE = 3000;

/**
 * True while a page waits for all its answers, to show them together. After that time, one late answer must not hide the
 * others.
 */
export const useIsPatient = (patience = PATIENCE) => {
  const [isPatient, setPatient] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setPatient(false), patience);
    return () => clearTimeout(timer);
  }, [patience]);
  return isPatient;
};
