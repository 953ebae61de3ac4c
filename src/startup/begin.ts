import { AppState, Platform } from 'react-native';

import { appConfig } from '@/config/appConfig';
import { startCrashReporter } from '@/platform/crashReporter';
import { splash } from '@/platform/splash';

import { configAppLogsConfig } from './configAppLogsConfig';
import { beginDeciding } from './decideRoute';

// The first code of the app that runs. It requests the data for the first screen before any screen's code is read.
startCrashReporter(appConfig.sentryEnv);
splash.keep();
// A push message can start an Android app while nobody looks at it. If the person opens it later, the first screen itself
// decides where to go. Nothing starts an iPhone's app so, but it may say "background" while it opens.
if (Platform.OS !== 'android' || AppState.currentState !== 'background') beginDeciding();
configAppLogsConfig();
