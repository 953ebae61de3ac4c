import { useEffect, useEffectEvent, useState } from 'react';

type Options = {
  isVisible: boolean;
  success: boolean;
  error: boolean;
  leadsOn?: boolean;
  onRequestClose?: () => void;
};

/** The time that the picture and the text take to disappear. */
export const FADE_OUT = 265;

type Ending = 'beforeSuccess' | 'beforeError' | 'success' | 'leadingOn' | 'error' | 'fading' | 'closed';

export type LoaderStage = Ending | 'running' | 'hidden';

/**
 * Each stage after the work has ended: how many milliseconds it lasts, and what follows. An ending that has started always
 * runs to its end.
 */
export const ENDINGS: Record<Ending, { lasts: number; next: LoaderStage }> = {
  beforeSuccess: { lasts: FADE_OUT, next: 'success' },
  beforeError: { lasts: FADE_OUT, next: 'error' },
  success: { lasts: 810, next: 'closed' },
  /** The time that a page takes to slide in. */
  leadingOn: { lasts: 500, next: 'hidden' },
  error: { lasts: 810, next: 'closed' },
  fading: { lasts: 570, next: 'closed' },
  closed: { lasts: 10, next: 'hidden' },
};

/** The loader's stages: it runs, goes through one of its endings, and then calls `onRequestClose`. */
export const useLoaderStage = ({ isVisible, success, error, leadsOn, onRequestClose }: Options) => {
  const [stage, setStage] = useState<LoaderStage>(isVisible ? 'running' : 'hidden');
  if (isVisible && stage === 'hidden') setStage('running');
  // The work may end before the loader was drawn. The next page must open anyway.
  const [known, setKnown] = useState({ success, error });
  if (known.success !== success || known.error !== error) setKnown({ success, error });
  const isNews = (success && !known.success) || (error && !known.error);
  const hasEnded = stage === 'running' || (leadsOn && stage === 'hidden' && isNews);
  if (!isVisible && hasEnded) setStage(success ? 'beforeSuccess' : error ? 'beforeError' : 'fading');

  const tellClosed = useEffectEvent(() => onRequestClose?.());
  useEffect(() => {
    if (stage === 'running' || stage === 'hidden') return;
    const { lasts, next } = ENDINGS[stage];
    const isCovering = leadsOn && stage === 'success';
    const timer = setTimeout(() => {
      setStage(isCovering ? 'leadingOn' : next);
      if (isCovering || stage === 'closed') tellClosed();
    }, lasts);
    return () => clearTimeout(timer);
  }, [stage, leadsOn]);

  return stage;
};
