import type { ComponentProps } from 'react';

import { AnimatedLoader } from '../loaders/AnimatedLoader';

type PlateLoaderProps = Omit<ComponentProps<typeof AnimatedLoader>, 'steps' | 'stepsString'>;

/** Covers the screen while the app looks up or saves the vehicle of a plate. */
export const PlateLoader = (props: PlateLoaderProps) => <AnimatedLoader {...props} stepsString={TEXTS} />;

const TEXTS = [
  'Buscando dados do seu veículo',
  'Analisando as informações da placa',
  'Licencie seu veículo sem sair de casa',
  'Pague seus débitos em até 12x',
];
