/*
 * Draws the two cards for points and fines, both fed from the points part of the shared licence
 * data. The points card turns the status into a colour and an explanation, which a press opens in
 * a drawer. The fines card adds up the amounts and leads to the details only if there are fines.
 * Both have to cope with missing data, and they show that differently from a real zero.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import type { DriverLicenseFine } from '@/api/driversLicense/driverLicenseRecord';
import { getStatusColorV2 } from '@/components/driversLicense/pointsStatusColors';
import {
  Box,
  Button,
  type ColorName,
  colors,
  Drawer,
  type IconName,
  Icons,
  ProgressBar,
  Typography,
} from '@/design-system';
import { useDriverLicense } from '@/hooks/driversLicense/useDriverLicense';
import { formatAmount } from '@/utils/money';

import { BaseCard, CardBadge, CardTop } from './LicenseCards';

/** The licence's points, the limit for a suspension, and what this means. */
export const PointsCard = () => {
  // Without points data all three values are undefined. The card then shows "--", leaves out the
  // bar and explains that the situation is unknown. A numeric total is padded to two digits: 0
  // becomes "00" and 7 becomes "07".
  const { total, limit, status } = useDriverLicense().data.points ?? {};
  const [isOpen, setOpen] = useState(false);
  const { bg, icon } = getStatusColorV2(status);
  // A missing status and one that the table doesn't list both end at UNKNOWN, so a new status from
  // the service can't break the drawer.
  const explanation = EXPLANATIONS[status ?? ''] ?? UNKNOWN;
  const close = () => setOpen(false);

  return (
    <BaseCard flexDirection="column" ml="0px" mr="0px" onPress={() => setOpen(true)}>
      <CardTop isOpen={Number(total) > 0}>
        <CardBadge icon="Painel" bg={bg} color={icon} />
      </CardTop>
      <Typography type="subtitle1">{typeof total === 'number' ? String(total).padStart(2, '0') : '--'}</Typography>
      <Typography type="caption" color="neutral_dark" mb="8px">
        Pontos na CNH
      </Typography>
      {limit ? (
        <>
          <ProgressBar
            aria-label="Pontos até o limite"
            animatedColor={bg}
            step={Number(total) || 0}
            totalSteps={Number(limit) || USUAL_LIMIT}
          />
          <Typography type="caption" color="neutral_dark" mt="8px">
            Limite de pontos: <Typography type="caption" weight={700}>{`${limit}`}</Typography>
          </Typography>
        </>
      ) : null}

      <Drawer isVisible={isOpen} handleCloseDrawer={close} aria-label={explanation.title}>
        <Box alignItems="center" mb="24px">
          <Icons icon={explanation.icon} fill={colors[explanation.color]} width={40} height={40} />
          <Typography type="subtitle2" align="center" mt="16px" role="heading">
            {explanation.title}
          </Typography>
          <Typography type="body2" align="center" mt="8px">
            {explanation.text}
          </Typography>
        </Box>
        <Button contained text="Valeu, Tarvio!" onPress={close} />
      </Drawer>
    </BaseCard>
  );
};

/**
 * Used for the bar only if the limit is there but isn't a number, such as a text that Number turns
 * into NaN. If the limit is missing or 0, the bar isn't drawn at all.
 */
const USUAL_LIMIT = 40;

/**
 * Each entry must name an icon and a colour of the design system, since the drawer passes the icon
 * on and looks the colour up in colors.
 */
type Explanation = { icon: IconName; color: ColorName; title: string; text: string };

/**
 * Shared by ATTENTION and ALERT, which differ only in icon and colour. It is spread last in those
 * entries, so an icon or colour added here would override theirs.
 */
const NEAR_LIMIT = {
  title: 'Sua CNH está ok, mas cuidado!',
  text: 'Pela quantidade de pontos que você tem, se você tomar uma multa gravíssima, sua CNH pode ser suspensa.\n\nPor isso, dirija com cuidado sempre!',
};

/**
 * The keys are the status values as the service sends them. The undefined in the type makes the
 * compiler insist on a fallback when a status is looked up.
 */
const EXPLANATIONS: Record<string, Explanation | undefined> = {
  OK: {
    icon: 'Acerto',
    color: 'status_success',
    title: 'Sua CNH está ok!',
    text: 'Está tudo certo com sua CNH, mas lembre de tomar cuidado com o número de pontos.\n\nAh, e dirija com cuidado sempre!',
  },
  ATTENTION: { icon: 'Acerto', color: 'status_attention', ...NEAR_LIMIT },
  ALERT: { icon: 'Alerta', color: 'status_alert', ...NEAR_LIMIT },
  ERROR: {
    icon: 'Warning',
    color: 'status_error',
    title: 'Sua CNH está suspensa!',
    text: 'Ter a CNH suspensa significa que ou você atingiu o seu limite de pontos ou cometeu uma infração autossuspensiva.\n\nInfelizmente, com a CNH suspensa, você perde o direito de dirigir por esse período.',
  },
  CRITICAL: {
    icon: 'Warning',
    color: 'status_critical',
    title: 'Sua CNH está cassada!',
    text: 'Ter a CNH cassada significa que você já estava cumprindo a suspensão da CNH e cometeu uma infração nesse período.\n\nCom isso, você pode passar de 6 meses a 2 anos sem o direito de dirigir.',
  },
};

/** The app never says that everything is fine unless the service says so. */
const UNKNOWN: Explanation = {
  icon: 'Info',
  color: 'neutral_dark',
  title: 'Situação indisponível',
  text: 'No momento não sabemos a situação da sua CNH. Confira no Detran do seu estado.\n\nE dirija com cuidado sempre!',
};

export const FinesCard = () => {
  const navigation = useNavigation();
  // A missing list and an empty one look different: without a list the count is left out, while an
  // empty list shows "Multas: (0)". In both cases the card can't be pressed.
  const fines = useDriverLicense().data.points?.fines;
  const hasFines = Boolean(fines?.length);

  return (
    <BaseCard
      flexDirection="column"
      ml="0px"
      mr="0px"
      onPress={hasFines ? () => navigation.navigate('FinesDetails') : undefined}
    >
      <CardTop isOpen={hasFines}>
        <CardBadge icon="Multa" />
      </CardTop>
      <Typography type="body2" weight={700}>
        {fines && hasFines ? totalOf(fines) : 'Você não possui multas na CNH'}
      </Typography>
      {fines && (
        <Typography type="caption" color="neutral_dark" mt="4px">
          {`Multas: (${fines.length})`}
        </Typography>
      )}
    </BaseCard>
  );
};

/** The total of all fines. It is empty if a fine has no amount. */
const totalOf = (fines: DriverLicenseFine[]) => {
  // Each amount is rounded to whole cents before it is added, because decimal amounts aren't
  // exact: 1.15 * 100 gives 114.99999999999999, which becomes 115. Fines of 195.23 and 88.38 give
  // 19523 + 8838 = 28361 cents. One amount that isn't a number makes the whole sum NaN, which the
  // next line turns into an empty text, as it does with a sum of 0.
  const cents = fines.reduce((total, { value }) => total + Math.round(Number(value) * 100), 0);
  return cents ? formatAmount(cents) : '';
};
