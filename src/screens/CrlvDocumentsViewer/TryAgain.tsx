import { InlineError } from '@/components/feedback/InlineError';
import { Box, Button } from '@/design-system';

type TryAgainProps = { text: string; onPress: () => void; isTrying?: boolean };

/** Says what couldn't be loaded, with a button to load it again. */
export const TryAgain = ({ text, onPress, isTrying }: TryAgainProps) => (
  <Box my="24px">
    <InlineError text={text} />
    <Button outlined text="Tentar de novo" isLoading={isTrying} onPress={onPress} />
  </Box>
);
