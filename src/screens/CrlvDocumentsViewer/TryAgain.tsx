import { InlineError } from '@/components/feedback/InlineError';
import { Box, Button } from '@/design-system';

/** Says what couldn't be loaded, with a button to load it again. */
export const TryAgain = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Box my="24px">
    <InlineError text={text} />
    <Button outlined text="Tentar de novo" onPress={onPress} />
  </Box>
);
