import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';

import { Box, colors, Typography } from '@/design-system';

const pairs = Array.from({ length: 500 }, (_, index) => index);

/** The same thousand elements, drawn with the design system and with the framework alone. */
const drawings: Record<string, () => ReactNode> = {
  nothing: () => null,
  ours: () =>
    pairs.map((index) => (
      <Box key={index} flexDirection="row" alignItems="center" p="16px" mb="8px" bg={colors.neutral_lightest}>
        <Typography type="body2" color="neutral_dark" weight={700} mt="4px">
          Licenciamento
        </Typography>
      </Box>
    )),
  bare: () =>
    pairs.map((index) => (
      <View key={index} style={styles.row}>
        <Text style={styles.text}>Licenciamento</Text>
      </View>
    )),
};

export const Drawing = () => {
  const [shown, setShown] = useState('nothing');
  return (
    <ScrollView>
      {Object.keys(drawings).map((name) => (
        <Text key={name} testID={name} onPress={() => setShown(name)}>
          {name}
        </Text>
      ))}
      <View key={shown}>{drawings[shown]?.()}</View>
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: 16,
    marginBottom: 8,
    backgroundColor: colors.neutral_lightest,
  },
  text: {
    color: colors.neutral_dark,
    maxWidth: '100%',
    fontFamily: 'Roboto-Bold',
    letterSpacing: 0.25,
    lineHeight: 18.62,
    textAlign: 'left',
    fontSize: 14,
    marginTop: 4,
  },
});
