// The order matters: each line begins work that goes on while the next is read.
import '@/startup/begin';
import '@/startup/countNewNotices';
import { registerRootComponent } from 'expo';

import { App } from '@/App';

registerRootComponent(App);
