// First what the first screen waits for is asked; the screens are read while it is on its way.
import '@/startup/begin';
import '@/startup/countNewNotices';
import '@/startup/dropAttachedFiles';
import '@/open';
