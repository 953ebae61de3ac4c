import { LogBox } from 'react-native';

/** What the development overlay needn't show: libraries talking of themselves. */
const ignoredWarnings = [
  'RCTRootView',
  'cancelTouches',
  'Expected style',
  'SearchableSelectStack > params.params.onChange',
  'Please report: Excessive number of pending callbacks: 501.',
  'Warning: componentWillMount has been renamed, and is not recommended for use.',
];

/** Only errors are worth anybody's attention. */
export const configAppLogsConfig = () => {
  console.warn = () => undefined; // oxlint-disable-line no-console -- here it is turned off
  LogBox.ignoreLogs(ignoredWarnings);
};
