import type { Metrics } from 'react-native-safe-area-context';

const readMetrics = (): Metrics => {
  const probe = document.createElement('div');
  for (const side of SIDES) probe.style.setProperty(`padding-${side}`, `env(safe-area-inset-${side})`);
  document.body.append(probe);
  const style = getComputedStyle(probe);
  const [top, right, bottom, left] = SIDES.map((side) => parseInt(style.getPropertyValue(`padding-${side}`), 10) || 0);
  probe.remove();
  const { x, y, width, height } = document.getElementById('root')!.getBoundingClientRect();
  return { insets: { top: top!, right: right!, bottom: bottom!, left: left! }, frame: { x, y, width, height } };
};

const SIDES = ['top', 'right', 'bottom', 'left'] as const;

/** The part of the window that is free for the app. Nothing could be drawn before it is known. */
export const windowMetrics = readMetrics();
