/*
 * Draws a fixed header and below it either the open licence with its alert about points or the one
 * screen that tells why it is closed. `License` takes the licence's state from `useDriverLicense`
 * and the switched-off features from the user. Its early returns are ordered by priority, so
 * moving one changes what the person sees when two reasons apply.
 */
import { useNavigation } from '@react-navigation/native';

import { LicenseUnreachable } from '@/components/driversLicense/OwnLicense';
import { Loading } from '@/components/feedback/Loading';
import { Box, colors, PageHeader } from '@/design-system';
import { useDriverLicense } from '@/hooks/driversLicense/useDriverLicense';
import { useUser } from '@/hooks/user/useUser';

import { DriverLicenseFallback } from './DriverLicenseFallback';
import { LicenseContent } from './LicenseContent';
import { PointsAlert } from './PointsAlert';
import { useTellLicenseScreen } from './useTellLicenseScreen';

/** The driver's licence tab. It shows the licence, or the reason why it can't be shown. */
export const DriverLicenseV2 = () => {
  const navigation = useNavigation();
  useTellLicenseScreen();

  return (
    <Box flex={1} bg={colors.neutral_lightest}>
      <PageHeader
        title="Minha CNH"
        leftIcon="CNH"
        rightIcon="Ajuda"
        rightIconText=" Ajuda"
        onRightIconPress={() => navigation.navigate('CnhToolTip')}
      />
      <License />
    </Box>
  );
};

const License = () => {
  const { data: license, refusal, isOpen, isMissing, isLoading, refetch } = useDriverLicense();
  const { CNH_DISABLE_HOME_CARD, CNH_SOON, CNH_MAINTENANCE } = useUser().data.user.blockedFeatures ?? {};
  const isSoon = CNH_DISABLE_HOME_CARD || CNH_SOON?.value;
  // The feature is a bare boolean or an object. `{ value: false }` is truthy itself, so its
  // `value` has to be read.
  const isInMaintenance = typeof CNH_MAINTENANCE === 'object' ? CNH_MAINTENANCE.value : CNH_MAINTENANCE;

  // A refusal without a modal has nothing to say, so it doesn't push aside a licence that is
  // already there.
  if (refusal && (refusal.data?.modal || !license.cpf)) return <DriverLicenseFallback type="ERROR" error={refusal} />;
  if (isMissing) return <LicenseUnreachable retry={refetch} />;
  if (isSoon) return <DriverLicenseFallback type="SOON" soon={CNH_SOON} />;
  if (isInMaintenance) return <DriverLicenseFallback type="MAINTENANCE" maintenance={CNH_MAINTENANCE} />;
  if (isOpen) {
    return (
      <>
        <LicenseContent />
        <PointsAlert />
      </>
    );
  }
  // Comes after `isOpen`, so an open licence stays on the screen while it is fetched again.
  if (isLoading) return <Loading label="Carregando sua CNH" />;
  if (!license.cpf) return <DriverLicenseFallback type="WITHOUT" />;
  if (license.permission?.status !== 'GRANTED') {
    return <DriverLicenseFallback type="PERMISSION" status={license.permission?.status} />;
  }
  return <DriverLicenseFallback type="CONSENT" />;
};
