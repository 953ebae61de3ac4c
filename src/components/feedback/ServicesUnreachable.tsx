import type { ReactNode } from 'react';

import { RoadsideHelp } from './RoadsideHelp';
import { ScreenMessage } from './ScreenMessage';

type ServicesUnreachableProps = { onRetry: () => void; children?: ReactNode };

/** For a signed-in person, while the services can't be reached to identify them. */
export const ServicesUnreachable = ({ onRetry, children }: ServicesUnreachableProps) => (
  <ScreenMessage
    title="Não conseguimos falar com o Tarvio"
    text="Confira sua conexão e tente de novo. Seus dados estão guardados, e você continua de onde parou."
    action="Tentar de novo"
    onPress={onRetry}
  >
    {children}
    <RoadsideHelp />
  </ScreenMessage>
);
