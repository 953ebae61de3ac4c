import { StyleSheet, View } from 'react-native';

import { Checkable, type CheckableProps } from './Checkable';
import { colors } from './theme';

export const RadioButton = (props: CheckableProps) => {
  const { isChecked, disabled } = props;
  return (
    <Checkable role="radio" reach={10} style={styles.area} {...props}>
      <View style={[styles.ring, isChecked && styles.checked, disabled && styles.disabled]}>
        {isChecked && <View style={styles.dot} />}
      </View>
    </Checkable>
  );
};

const styles = StyleSheet.create({
  area: { alignItems: 'flex-start', justifyContent: 'center' },
  ring: {
    minWidth: 24,
    minHeight: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 100,
    borderColor: colors.neutral_dark,
  },
  checked: { borderColor: colors.brand_primary_darkest },
  disabled: { borderColor: colors.neutral_medium },
  dot: { minWidth: 15, minHeight: 15, borderRadius: 40, backgroundColor: colors.brand_primary_darkest },
});
