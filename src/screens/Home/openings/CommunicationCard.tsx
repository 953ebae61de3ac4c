import type { Communication } from '@/api/communication/communicationsApi';
import { HighlightedText } from '@/components/texts/HighlightedText';
import { Card, type ColorName, colors, type IconName, Row, ShapeIcon, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';

/** Marks the place of the highlighted words in a communication's texts. */
export const HIGHLIGHT = 'HIGHLIGHT_TEXT';

export const CommunicationCard = ({
  cardSubtitle,
  cardDescription = '',
  cardDescriptionHighlight,
  theme,
  onPress,
}: Communication & { onPress: () => void }) => {
  const { name = 'Info', color, backgroundColor } = theme?.icon ?? {};
  return (
    <TouchArea withFeedback onPress={onPress}>
      <Card mb="24px">
        <Row alignItems="center">
          <ShapeIcon
            icon={name as IconName}
            iconSize={24}
            iconColor={colorOf(color, 'neutral_darkest')}
            background={colorOf(backgroundColor, 'brand_secondary')}
            mr="16px"
          />
          <Typography type="button" flexShrink={1}>
            {cardSubtitle}
          </Typography>
        </Row>
        <HighlightedText
          // If the text has no place for the highlighted words, they come at its end.
          text={cardDescription.includes(HIGHLIGHT) ? cardDescription : cardDescription + HIGHLIGHT}
          marker={HIGHLIGHT}
          highlight={cardDescriptionHighlight?.[0]}
          mt="8px"
        />
      </Card>
    </TouchArea>
  );
};

const colorOf = (name: string | undefined, usual: ColorName) => colors[name as ColorName] ?? colors[usual];
