import { registerRootComponent } from 'expo';
import { Suspense } from 'react';

import { DebitsSelection } from './DebitsSelection';

registerRootComponent(() => (
  <Suspense>
    <DebitsSelection />
  </Suspense>
));
