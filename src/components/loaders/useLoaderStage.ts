import { useEffect, useEffectEvent, useState } from 'react';

type Options = {
  isVisible: boolean;
  success: boolean;
  error: boolean;
  leadsOn?: boolean;
  onRequestClose?: () => void;
};

/** The picture and the text take this long to go. */
export const FADE_OUT = 265;

type Ending = 'beforeSuccess' | 'beforeError' | 'success' | 'leadingOn' | 'error' | 'fading' | 'closed';

export type LoaderStage = Ending | 'running' | 'hidden';

/** What follows once the work is over, and when, in milliseconds. An ending that has begun runs to its end. */
export const ENDINGS: Record<Ending, { lasts: number; next: LoaderStage }> = {
  beforeSuccess: { lasts: FADE_OUT, next: 'success' },
  beforeError: { lasts: FADE_OUT, next: 'error' },
  success: { lasts: 810, next: 'closed' },
  /** As long as a page takes to slide in. */
  leadingOn: { lasts: 500, next: 'hidden' },
  error: { lasts: 810, next: 'closed' },
  fading: { lasts: 570, next: 'closed' },
  closed: { lasts: 10, next: 'hidden' },
};

/** Follows the caller from showing the loader, over one of its endings, to the call back. */
export const useLoaderStage = ({ isVisible, success, error, leadsOn, onRequestClose }: Options) => {
  const [stage, setStage] = useState<LoaderStage>(isVisible ? 'running' : 'hidden');
  if (isVisible && stage === 'hidden') setStage('running');
  // The work may be over before the loader was drawn. What it leads to opens all the same.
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
