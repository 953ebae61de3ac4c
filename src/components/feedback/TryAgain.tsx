import { Box, Button } from '@/design-system';

import { InlineError } from './InlineError';

type TryAgainProps = { text: string; onPress: () => void; isTrying?: boolean };

/** Says what couldn't be fetched, or that what shows may be out of date, and fetches it again. */
export const TryAgain = ({ text, onPress, isTrying = false }: TryAgainProps) => (
  <Box>
    <InlineError text={text} />
    <Button outlined text="Tentar de novo" onPress={onPress} disabled={isTrying} isLoading={isTrying} />
  </Box>
);
