import '@/startup/begin';
import '@/startup/countNewNotices';
import './src/registerNext';
