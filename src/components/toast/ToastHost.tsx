import Toast, { type ToastConfig } from 'react-native-toast-message';

import { Toaster } from './Toaster';

const toastConfig: ToastConfig = {
  success: ({ text1, text2 }) => <Toaster type="success" text1={text1} text2={text2} />,
  error: ({ text1, text2 }) => <Toaster type="error" text1={text1} text2={text2} />,
};

/** Where toasts show: over every screen, at the top. */
export const ToastHost = () => <Toast config={toastConfig} topOffset={0} visibilityTime={2500} />;
