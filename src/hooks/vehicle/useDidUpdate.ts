import { type DependencyList, useEffect, useEffectEvent, useRef } from 'react';

/** Runs when a dependency changes, but not at the first render. */
export const useDidUpdate = (callback: () => void, dependencies: DependencyList) => {
  const isMounted = useRef(false);

  const onChange = useEffectEvent(() => {
    if (isMounted.current) callback();
    isMounted.current = true;
  });

  // oxlint-disable-next-line react/exhaustive-deps -- the caller names them
  useEffect(() => onChange(), dependencies);
};
