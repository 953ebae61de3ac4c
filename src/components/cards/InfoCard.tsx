import type { ReactNode } from 'react';
import { StyleSheet, Switch, type SwitchProps, View } from 'react-native';

import { Box, Icons, Row, Tip, Typography } from '@/design-system';
import { color } from '@/design-system/legacyPalette';
import { TouchArea } from '@/design-system/TouchArea';

type InfoCardProps = Pick<SwitchProps, 'onValueChange' | 'thumbColor' | 'trackColor'> & {
  /** A heading for this row and those after it. */
  first?: string;
  title: string;
  info?: string;
  tipText?: string | null;
  /** The row opens something. It ends with an arrow, or with `icon`. */
  action?: boolean;
  icon?: ReactNode;
  switchButton?: boolean;
  switchValue?: boolean;
  onPress?: () => void;
  noPadding?: boolean;
  testID?: string;
};

/** A row of a list of settings. */
export const InfoCard = ({
  first,
  title,
  info,
  tipText,
  action,
  icon,
  switchButton,
  switchValue,
  onPress,
  noPadding,
  testID,
  ...switchLook
}: InfoCardProps) => {
  const side = noPadding ? undefined : '20px';
  return (
    <>
      {first ? (
        <Typography role="heading" type="body2" weight={500} width={250} mt="32px" mb="8px" ml={side}>
          {first}
        </Typography>
      ) : null}
      <Row alignItems="center" minHeight={72} px={side} bg={color.greyFive} style={styles.row} testID={testID}>
        <TouchArea onPress={onPress} style={styles.press}>
          {/* If a value has no room beside its title, it goes below it. */}
          <Row flex={1} flexWrap="wrap" py="8px" pr="8px">
            <Typography weight={500} customColor={color.greyThree} mr="8px" maxFontSizeMultiplier={1.7}>
              {title}
            </Typography>
            <Typography
              weight={500}
              customColor={color.greyThree}
              numberOfLines={1}
              align="right"
              opacity={0.7}
              flexGrow={1}
            >
              {info}
            </Typography>
          </Row>
          {tipText ? <Tip type="SUCCESS" text={tipText} /> : null}
          {action && <View>{icon ?? <Icons icon="DirecaoDir" width={20} height={20} fill={color.primary} />}</View>}
        </TouchArea>
        {switchButton && (
          <Box ml="8px">
            <Switch
              accessibilityLabel={title}
              value={switchValue}
              {...switchLook}
              // Browsers use their own colour for a switch that is on.
              {...(switchLook.thumbColor ? { activeThumbColor: switchLook.thumbColor } : undefined)}
            />
          </Box>
        )}
      </Row>
    </>
  );
};

const styles = StyleSheet.create({
  row: { borderBottomWidth: 1, borderColor: color.backgroundGrey },
  press: { flex: 1, minHeight: 72, flexDirection: 'row', alignItems: 'center' },
});
