import { StyleSheet, View } from 'react-native';

import { type BoxStyleProps, splitBoxProps } from './boxStyle';
import { Checkable, type CheckableProps } from './Checkable';
import { Icons } from './Icons';
import { colors } from './theme';

export const CheckBox = (props: CheckableProps & BoxStyleProps) => {
  const { look, rest } = splitBoxProps(props);
  const { isChecked, disabled } = props;
  return (
    <Checkable role="checkbox" reach={12.5} style={styles.area} {...rest}>
      <View style={[styles.box, disabled && styles.disabled, isChecked && styles.checked, look]}>
        {isChecked && <Icons icon="Check" width={16} height={16} fill={colors.neutral_white} />}
      </View>
    </Checkable>
  );
};

const styles = StyleSheet.create({
  area: { alignItems: 'flex-start', justifyContent: 'center' },
  box: {
    minWidth: 19,
    minHeight: 19,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 2,
    borderColor: colors.neutral_dark,
  },
  disabled: { borderColor: colors.neutral_medium },
  checked: { borderWidth: 0, backgroundColor: colors.brand_primary_darkest },
});
