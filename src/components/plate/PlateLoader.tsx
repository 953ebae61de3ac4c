import type { ComponentProps } from 'react';

import { AnimatedLoader } from '../loaders/AnimatedLoader';

type PlateLoaderProps = Omit<ComponentProps<typeof AnimatedLoader>, 'steps' | 'stepsString'>;

/** Covers the screen while the vehicle under a plate is looked up or saved. */
export const PlateLoader = (props: PlateLoaderProps) => <AnimatedLoader {...props} stepsString={TEXTS} />;

const TEXTS = [
  'Buscando dados do seu veículo',
  'Analisando as informações da placa',
  'Licencie seu veículo sem sair de casa',
  'Pague seus débitos em até 12x',
];
