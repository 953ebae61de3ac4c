import { StyleSheet } from 'react-native';

import type { FipeOption } from '@/api/fipe/fipeClient';
import { PictureHeading } from '@/components/media/PictureHeading';
import { colors, Icons, Row, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';

type ListOptionsProps = { data: FipeOption[]; onPressItem: (option: FipeOption) => void };

/** One row for each version or year. */
export const ListOptions = ({ data, onPressItem }: ListOptionsProps) =>
  data.map((option, index) => (
    <TouchArea key={option.value} withFeedback onPress={() => onPressItem(option)}>
      <Row
        minHeight={64}
        px="24px"
        py="8px"
        alignItems="center"
        justifyContent="space-between"
        style={index < data.length - 1 && styles.line}
      >
        <Typography type="body2" width="85%">
          {option.label}
        </Typography>
        <Icons icon="DirecaoDir" />
      </Row>
    </TouchArea>
  ));

/** Explains why the app asks. */
export const HeaderScreen = () => (
  <PictureHeading type="subtitle2" path="img/hand-phone-car.png" width={102} height={108} px="24px" mb="16px">
    Precisamos de mais algumas informações sobre seu veículo
  </PictureHeading>
);

const styles = StyleSheet.create({ line: { borderBottomWidth: 1, borderColor: colors.neutral_lightest } });
