import { useState } from 'react';

export const useCounter = () => {
  const [count, setCount] = useState(0);
  return [count, () => setCount(count + 1)] as const;
};
