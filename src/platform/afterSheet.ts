import { Platform } from 'react-native';

/** An iPhone needs less time than this to slide a sheet away. */
const LEAVING = 700;

/**
 * The person's choice in one of the phone's own sheets. An iPhone reports it while the sheet is still closing. If the app
 * closed a drawer below it by then, the drawer would stay, unseen, and take every touch.
 */
export const afterSheet = async <Choice>(choice: Promise<Choice>) => {
  const chosen = await choice;
  if (Platform.OS === 'ios') await new Promise((done) => setTimeout(done, LEAVING));
  return chosen;
};
