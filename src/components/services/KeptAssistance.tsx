import { Box, Typography } from '@/design-system';
import { PlainButton } from '@/design-system/PlainButton';

import { callAssistance } from './callAssistance';

/** For who has a plan and stands at the road side where the app can't fetch anything. A call needs no connection. */
export const KeptAssistance = () => (
  <Box mt="32px" style={{ gap: 8 }}>
    <Typography align="center">Precisa de um guincho?</Typography>
    <PlainButton outlined text="Chamar assistência" onPress={() => callAssistance()} />
  </Box>
);
