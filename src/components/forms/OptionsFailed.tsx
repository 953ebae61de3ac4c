import { Box, Link, Typography } from '@/design-system';

/** Shown if the options of a choice couldn't be loaded, or if the list was empty. */
export const OptionsFailed = ({ retry }: { retry: () => void }) => (
  <Box flexDirection="row" flexWrap="wrap" alignItems="center" mt="6px" role="alert" style={{ gap: 8 }}>
    <Typography type="caption">Não conseguimos carregar as opções.</Typography>
    <Link role="button" type="DARK" text="Tentar de novo" onPress={retry} />
  </Box>
);
