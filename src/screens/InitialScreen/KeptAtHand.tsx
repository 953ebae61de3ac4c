import { useNavigation } from '@react-navigation/native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { RoadsideHelp } from '@/components/feedback/RoadsideHelp';
import { Box } from '@/design-system';
import { PlainButton } from '@/design-system/PlainButton';
import { useKeptCars } from '@/hooks/crlv/useKeptCars';

/** Opens the vehicle documents on the device, if there are any. */
export const KeptDocumentsLink = () => {
  const navigation = useNavigation();
  const open = () => navigation.reset({ index: 0, routes: [{ name: 'CrlvOffline' }] });
  return useKeptCars()?.length ? (
    <Box mt="16px">
      <PlainButton outlined text="Ver meus documentos" onPress={open} />
    </Box>
  ) : null;
};

/** Shown below the launch picture. A person who needs help on the road shouldn't wait for a service that doesn't answer. */
export const KeptAtHand = () => {
  const { bottom } = useSafeAreaInsets();
  return (
    <Box position="absolute" left={0} right={0} bottom={bottom + 24} px="24px">
      <KeptDocumentsLink />
      <RoadsideHelp />
    </Box>
  );
};
