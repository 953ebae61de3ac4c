import { registerRootComponent } from 'expo';

// This comes before the screens' code is read, because an error there is a crash too.
import '@/platform/startCrashService';
import { App } from '@/App';

registerRootComponent(App);
