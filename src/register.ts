import { registerRootComponent } from 'expo';

// Before the screens are read: what goes wrong there is a crash, too.
import '@/platform/startCrashService';
import { App } from '@/App';

registerRootComponent(App);
