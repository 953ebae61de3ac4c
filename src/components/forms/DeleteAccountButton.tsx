import { Box, Button } from '@/design-system';

type DeleteAccountButtonProps = {
  text: string;
  onPress: () => void;
  disabled?: boolean;
  height?: number;
  width?: number | string;
  noMarginBottom?: boolean;
  noPadding?: boolean;
  testID?: string;
};

export const DeleteAccountButton = ({
  disabled,
  height = 48,
  width = '100%',
  noMarginBottom,
  noPadding,
  ...button
}: DeleteAccountButtonProps) => (
  <Box
    w={width}
    mt="16px"
    mb={noMarginBottom ? undefined : '16px'}
    px={noPadding ? undefined : '8px'}
    opacity={disabled ? 0.5 : 1}
    style={{ alignSelf: 'center' }}
  >
    <Button contained h={height} borderRadius={4} disabled={disabled} {...button} />
  </Box>
);
