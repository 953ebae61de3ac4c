import { Box, Typography } from '@/design-system';
import { PlainButton } from '@/design-system/PlainButton';

import { callAssistance } from './callAssistance';

/** For a person with a plan who needs help on the road without a connection. A phone call still works then. */
export const KeptAssistance = () => (
  <Box mt="32px" style={{ gap: 8 }}>
    <Typography align="center">Precisa de um guincho?</Typography>
    <PlainButton outlined text="Chamar assistência" onPress={() => callAssistance()} />
  </Box>
);
