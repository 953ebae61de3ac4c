import type { ComponentProps } from 'react';

import { AnimatedLoader } from '@/components/loaders/AnimatedLoader';

type SimulationLoaderProps = Omit<ComponentProps<typeof AnimatedLoader>, 'steps' | 'stepsString'>;

/** Covers the screen while the app waits for the lenders' offers. */
export const SimulationLoader = (props: SimulationLoaderProps) => <AnimatedLoader {...props} stepsString={TEXTS} />;

const TEXTS = [
  'Analisando suas informações',
  'Entendendo suas necessidades',
  'Calculando as condições ideais para você',
  'Escolhendo as melhores ofertas',
];
