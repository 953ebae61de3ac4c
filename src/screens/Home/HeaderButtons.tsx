import { useNavigation } from '@react-navigation/native';

import { colors, ShapeIcon } from '@/design-system';

/** The ways that lead out of Home, at its top. */
export const HeaderButtons = () => {
  const navigation = useNavigation();
  return (
    <ShapeIcon
      icon="Pessoa"
      iconSize={25}
      iconColor={colors.neutral_white}
      background={colors.brand_primary_darkest}
      label="Perfil"
      labelColor={colors.neutral_white}
      onPress={() => navigation.navigate('Profile')}
    />
  );
};
