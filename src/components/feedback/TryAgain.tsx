import { Box, Button } from '@/design-system';

import { InlineError } from './InlineError';

type TryAgainProps = { text: string; onPress: () => void; isTrying?: boolean };

/** Tells the person that something couldn't be loaded, or may be out of date. The button loads it again. */
export const TryAgain = ({ text, onPress, isTrying = false }: TryAgainProps) => (
  <Box>
    <InlineError text={text} />
    <Button outlined text="Tentar de novo" onPress={onPress} disabled={isTrying} isLoading={isTrying} />
  </Box>
);
