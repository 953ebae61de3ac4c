// First the app requests the data for the first screen. It reads the screens' code while the answer is on its way.
import '@/startup/begin';
import '@/startup/countNewNotices';
import '@/startup/dropAttachedFiles';
import '@/open';
