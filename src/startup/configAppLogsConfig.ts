import { LogBox } from 'react-native';

/** Messages of libraries about themselves. The development overlay needn't show them. */
const ignoredWarnings = [
  'RCTRootView',
  'cancelTouches',
  'Expected style',
  'SearchableSelectStack > params.params.onChange',
  'Please report: Excessive number of pending callbacks: 501.',
  'Warning: componentWillMount has been renamed, and is not recommended for use.',
];

/** Hides warnings, so that only errors show. */
export const configAppLogsConfig = () => {
  console.warn = () => undefined; // oxlint-disable-line no-console -- here it is turned off
  LogBox.ignoreLogs(ignoredWarnings);
};
