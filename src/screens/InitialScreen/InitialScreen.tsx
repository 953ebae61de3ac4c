import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';

import { Box, colors, LogoTarvio } from '@/design-system';
import { decideRoute } from '@/startup/decideRoute';
import { useAppDispatch } from '@/store/hooks';

/** The launch picture, up while the app finds out who opened it. */
export const InitialScreen = () => {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();

  // Before the first paint: on a slow phone that alone is a tenth of a second.
  useLayoutEffect(() => {
    void decideRoute(dispatch).then((route) => navigation.reset({ index: 0, routes: [route] }));
  }, [dispatch, navigation]);

  return (
    <Box flex={1} bg={colors.brand_secondary} alignItems="center" justifyContent="center">
      <LogoTarvio width={160} height={64} />
    </Box>
  );
};
