import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import { onConnectionChange } from '@/platform/network';

/** Shows the documents that the device holds when the connection goes. Their screen leads back when it returns. */
export const useNavigateWhenOffline = () => {
  const navigation = useNavigation();

  useEffect(
    () =>
      onConnectionChange((isConnected) => {
        if (!isConnected) navigation.navigate('CrlvOffline');
      }),
    [navigation],
  );
};
