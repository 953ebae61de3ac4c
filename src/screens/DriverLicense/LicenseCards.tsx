/*
 * Holds the parts that the licence's cards are built from, and three finished cards made of them.
 * `BaseCard` is the frame around each one, `CardTop` heads the cards with one column, and
 * `CardPair` sets two beside each other. `InfoCard` gets its values as props, while `CategoryCard`
 * and `ObsCard` read the licence themselves and open the screen with the descriptions. Where there
 * is little room, pairs are stacked and the badges of the wide cards give way to the text.
 */
import { useNavigation } from '@react-navigation/native';
import { Children, type ReactNode } from 'react';

import { showToast } from '@/components/toast/showToast';
import { Box, colors, type IconName, Icons, Link, Row, theme, Tip, Typography } from '@/design-system';
import { TextRow } from '@/design-system/TextRow';
import { TouchArea } from '@/design-system/TouchArea';
import { useHasLittleRoom } from '@/design-system/useAppWidth';
import { useDriverLicense } from '@/hooks/driversLicense/useDriverLicense';
import { copyText } from '@/platform/clipboard';

type BaseCardProps = {
  children: ReactNode;
  flexDirection?: 'row' | 'column';
  /** The side margins. */
  ml?: string;
  mr?: string;
  onPress?: () => void;
};

/**
 * The default margin of a single card and the padding around a pair, so both line up at the same
 * edges.
 */
const SIDE = theme.spacings.horizontal.spacing_hor_md;

/** The frame of every card of the licence. */
export const BaseCard = ({ children, flexDirection = 'row', ml = SIDE, mr = SIDE, onPress }: BaseCardProps) => (
  <Box ml={ml} mr={mr} flexGrow={1}>
    <TouchArea onPress={onPress} style={{ flexGrow: 1 }}>
      <Box
        flexGrow={1}
        flexDirection={flexDirection}
        p={theme.spacings.vertical.spacing_ver_sm}
        bg={colors.neutral_white}
        borderRadius={theme.radius.border_radius_md}
      >
        {children}
      </Box>
    </TouchArea>
  </Box>
);

/** Two cards of the same height side by side, or one below the other. They have no side margins of their own. */
export const CardPair = ({ children }: { children: ReactNode }) => {
  const isStacked = useHasLittleRoom();
  // Side by side, a basis of 0 with equal growth gives both cards the same width whatever they
  // contain. The row stretches them to one height, which `flexGrow` in `BaseCard` passes on to the
  // white box. Stacked, the basis is left out so that each card is as high as its content.
  return (
    <Box px={SIDE} flexDirection={isStacked ? 'column' : 'row'} style={{ gap: 16 }}>
      {Children.map(children, (card) => (
        <Box flexGrow={1} flexShrink={1} flexBasis={isStacked ? undefined : 0}>
          {card}
        </Box>
      ))}
    </Box>
  );
};

type BadgeProps = { icon: IconName; bg?: string; color?: string };

/**
 * A radius of 16 is half the side of 32, which makes the badge a circle. The two have to change
 * together.
 */
export const CardBadge = ({
  icon,
  bg = colors.brand_primary_lightest,
  color = colors.brand_primary_darkest,
}: BadgeProps) => (
  <Box w={32} h={32} alignItems="center" justifyContent="center" bg={bg} borderRadius={16}>
    <Icons icon={icon} fill={color} width={16} height={16} />
  </Box>
);

/** The top of a card with one column: its badges, and an arrow if a press opens something. */
export const CardTop = ({ children, isOpen }: { children: ReactNode; isOpen: boolean }) => (
  <Row justifyContent="space-between" alignItems="center" mb="16px" minHeight={32}>
    <Row flexShrink={1} flexWrap="wrap">
      {children}
    </Row>
    {isOpen && <Icons icon="DirecaoDir" fill={colors.brand_primary_darkest} />}
  </Row>
);

/**
 * A left value that is null or undefined is shown as asterisks. The right column needs both its
 * title and its value, or it is left out, and the copy button appears only if there is a left
 * value to copy.
 */
type InfoCardProps = {
  icon: IconName;
  leftTitle: string;
  leftValue?: string | null;
  rightTitle?: string;
  rightValue?: string;
  copyButton?: boolean;
};

export const InfoCard = ({ icon, leftTitle, leftValue, rightTitle, rightValue, copyButton }: InfoCardProps) => {
  const copy = async (value: string) => {
    // Success is reported only after the clipboard has answered. With the title 'CPF' the toast
    // reads 'CPF copiado com sucesso!'.
    if (await copyText(value)) showToast('success', `${leftTitle} copiado com sucesso!`);
    else showToast('error', 'Não conseguimos copiar. Tente de novo.');
  };

  const isStacked = useHasLittleRoom();
  // The check for `leftValue` also makes sure that `copy` gets a string. The label names the
  // field, because 'Copiar' alone would sound the same on each card to a screen reader.
  const copyLink = copyButton && leftValue && (
    <Link
      text="Copiar"
      icon="Copiar"
      type="DARK"
      role="button"
      aria-label={`Copiar ${leftTitle}`}
      onPress={() => copy(leftValue)}
    />
  );

  // With enough room the badge stands on the left and the link in a column of its own on the
  // right. With little room the badge is dropped and the link moves in among the values.
  return (
    <BaseCard>
      {!isStacked && (
        <Box mr="12px">
          <CardBadge icon={icon} />
        </Box>
      )}
      <TextRow flex={1} justifyContent="space-between" style={{ gap: 12 }}>
        <Box flexShrink={1}>
          <Value title={leftTitle} value={leftValue ?? '*******'} />
        </Box>
        {rightTitle && rightValue ? (
          <Box flexShrink={1}>
            <Value title={rightTitle} value={rightValue} align={isStacked ? undefined : 'right'} />
          </Box>
        ) : null}
        {isStacked && copyLink}
      </TextRow>
      {!isStacked && copyLink ? (
        <Box ml="12px" justifyContent="center">
          {copyLink}
        </Box>
      ) : null}
    </BaseCard>
  );
};

const Value = ({ title, value, align }: { title: string; value: string; align?: 'right' }) => (
  <>
    <Typography type="caption" color="neutral_dark" align={align}>
      {title}
    </Typography>
    <Typography type="body2" weight={700} align={align} mt="4px">
      {value}
    </Typography>
  </>
);

/**
 * Passes zero side margins because it is made to stand in a `CardPair`, which sets them. The icon
 * names come from the licence and are also the keys, so one category must not repeat an icon.
 */
export const CategoryCard = () => {
  const navigation = useNavigation();
  const { category } = useDriverLicense().data;
  return (
    <BaseCard
      flexDirection="column"
      ml="0px"
      mr="0px"
      onPress={() => navigation.navigate('ContentDescription', { type: 'CATEGORY' })}
    >
      <CardTop isOpen>
        {category?.icons?.map((icon) => (
          <Box key={icon} mr="4px">
            <CardBadge icon={icon as IconName} />
          </Box>
        ))}
      </CardTop>
      <Typography type="subtitle1">{category?.label || '--'}</Typography>
      <Typography type="caption" color="neutral_dark">
        Categoria
      </Typography>
    </BaseCard>
  );
};

/** The number of codes that fit. A press on the card shows the others. */
const SHOWN_CODES = 4;

export const ObsCard = () => {
  const navigation = useNavigation();
  const { observations = [] } = useDriverLicense().data;
  const codes = observations.slice(0, SHOWN_CODES).map(({ label }) => label);
  // Counts the observations, not the tips drawn. Six give four codes and '...', while four give
  // just the codes. One without a label takes up one of the four places and is filtered out only
  // when drawing.
  if (observations.length > SHOWN_CODES) codes.push('...');

  // The hook below stands first in its condition, so it runs on every render and keeps the order
  // of hooks. The arrow is drawn here because this card is a row and has no `CardTop`.
  return (
    <BaseCard onPress={() => navigation.navigate('ContentDescription', { type: 'OBS' })}>
      {!useHasLittleRoom() && (
        <Box mr="12px">
          <CardBadge icon="Info" />
        </Box>
      )}
      <Box flex={1} mr="12px">
        <Typography type="body2" weight={700}>
          Observações da sua CNH
        </Typography>
        <Typography type="caption" color="neutral_dark" my="4px">
          Código(s)
        </Typography>
        <Row flexWrap="wrap">
          {codes.filter(Boolean).map((code, index) => (
            <Box key={index} mr="4px" mb="4px">
              <Tip type="INFO" text={code} />
            </Box>
          ))}
        </Row>
      </Box>
      <Box justifyContent="center">
        <Icons icon="DirecaoDir" fill={colors.brand_primary_darkest} />
      </Box>
    </BaseCard>
  );
};
