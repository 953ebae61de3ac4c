import { AppState } from 'react-native';

import { appConfig } from '@/config/appConfig';
import { startCrashReporter } from '@/platform/crashReporter';
import { splash } from '@/platform/splash';

import { configAppLogsConfig } from './configAppLogsConfig';
import { beginDeciding } from './decideRoute';

// The first code of the app that runs: what the first screen waits for is asked before any screen has been read.
startCrashReporter(appConfig.sentryEnv);
splash.keep();
// A push message can wake the app without anybody looking: where they do so later, the first screen decides by itself.
if (AppState.currentState !== 'background') beginDeciding();
configAppLogsConfig();
