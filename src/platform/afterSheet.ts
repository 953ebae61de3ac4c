import { Platform } from 'react-native';

/** An iPhone takes less to slide a sheet away. */
const LEAVING = 700;

/**
 * What somebody chose in a sheet of the phone's own. An iPhone tells it while the sheet is still leaving. A drawer below that
 * closed by then would stay, unseen, and take every touch from the app.
 */
export const afterSheet = async <Choice>(choice: Promise<Choice>) => {
  const chosen = await choice;
  if (Platform.OS === 'ios') await new Promise((done) => setTimeout(done, LEAVING));
  return chosen;
};
