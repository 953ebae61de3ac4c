import { Box, Button, colors, type IconName, Icons, Row, Typography } from '@/design-system';

import { typeFormatter, typeToThemeColor } from './severities';

type InfractionCardProps = {
  type?: string;
  score?: number | string;
  description?: string;
  /** Both are shown exactly as given. */
  date?: string;
  time?: string;
  /** Keeps the card's shape and colours, but hides its texts. */
  shouldHideInfos?: boolean | null;
  onPressMoreDetails?: () => void;
  /** Shows the fine's date and time, and the button to its details. */
  showAllInfo?: boolean | null;
};

/** One traffic fine. */
export const InfractionCard = ({
  type,
  score,
  description,
  date,
  time,
  shouldHideInfos = true,
  onPressMoreDetails,
  showAllInfo = true,
}: InfractionCardProps) => (
  <Box borderWidth={1} borderColor={colors.neutral_light} borderRadius="4px" p="8px">
    <SeverityBand type={type} score={score} isHidden={shouldHideInfos} />
    <Box py="12px">
      {shouldHideInfos ? (
        <>
          <Box w="80%" h={16} mb="4px" bg={colors.neutral_lightest} />
          <Box w="40%" h={16} bg={colors.neutral_lightest} />
        </>
      ) : (
        <Typography type="body2" color="neutral_dark">
          {description}
        </Typography>
      )}
    </Box>
    {showAllInfo && (date || time) ? (
      <Row justifyContent="space-between" pb="8px">
        <Moment icon="Calendario" text={shouldHideInfos ? '--/--/----' : date} />
        {time ? <Moment icon="Relogio" text={shouldHideInfos ? '--:--' : time} /> : null}
      </Row>
    ) : null}
    {showAllInfo && !shouldHideInfos ? (
      <Row justifyContent="flex-end">
        <Button
          text="Ver detalhes"
          aria-label={['Ver detalhes', description, date].filter(Boolean).join(', ')}
          px="0px"
          onPress={onPressMoreDetails}
        />
      </Row>
    ) : null}
  </Box>
);

type SeverityBandProps = Pick<InfractionCardProps, 'type' | 'score'> & { isHidden?: boolean | null };

const SeverityBand = ({ type, score, isHidden }: SeverityBandProps) => {
  const { bg, name, text } = typeToThemeColor(type);
  return (
    <Row accessible={!isHidden} alignItems="center" justifyContent="space-between" p="8px" borderRadius="4px" bg={bg}>
      {isHidden ? (
        <Box w="50%" h={20} bg={colors[name]} />
      ) : (
        <Typography type="body2" weight={700} color={text} flexShrink={1}>
          {`Multa ${typeFormatter(type)}`.trim()}
        </Typography>
      )}
      <Row alignItems="center">
        <Typography type="caption" color={text} mr="4px">
          Pontos:
        </Typography>
        <Typography type="subtitle2" color={text}>
          {isHidden || score === undefined ? '--' : `0${score}`}
        </Typography>
      </Row>
    </Row>
  );
};

const Moment = ({ icon, text }: { icon: IconName; text?: string }) => (
  <Row alignItems="center">
    <Icons icon={icon} width={20} height={20} />
    <Typography type="body2" color="neutral_dark" ml="8px">
      {text}
    </Typography>
  </Row>
);
