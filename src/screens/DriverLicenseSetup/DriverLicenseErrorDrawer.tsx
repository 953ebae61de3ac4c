/*
 * Turns any error from adding a licence into a drawer with an icon, a text and one or two buttons.
 * The error is first read as a refusal by the licence service; if it carries its own texts, these
 * are used, and otherwise a general set stands in. The same reading decides whether the main
 * button calls the parent or opens the store. Each shown error is also reported to the analytics.
 */
import { useEffect } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { isAppOutOfDate, type LicenseErrorTexts, readLicenseError } from '@/api/driversLicense/driverLicenseRecord';
import { Box, Button, colors, Drawer, type IconName, Icons, Typography } from '@/design-system';
import { useFittingBreaks } from '@/design-system/useFittingBreaks';
import { openStorePage } from '@/platform/storePage';

type DriverLicenseErrorDrawerProps = {
  error: unknown;
  /** The screen's name for the analytics. */
  source: string;
  /**
   * Closing the drawer calls this too. But if the app's version is too old, the button opens the store, and the drawer
   * stays.
   */
  onButtonPress: () => void;
  /**
   * The second button needs both this callback and a text from the service. If either is missing,
   * it isn't drawn.
   */
  onSecondButtonPress?: () => void;
};

/** Explains why a licence couldn't be added. If the licence service sent its own text, it shows that. */
export const DriverLicenseErrorDrawer = ({
  error,
  source,
  onButtonPress,
  onSecondButtonPress,
}: DriverLicenseErrorDrawerProps) => {
  const fit = useFittingBreaks();
  const refusal = readLicenseError(error);
  // The fallback replaces the set of texts as a whole and isn't mixed with it. A set from the
  // service without a body therefore shows an empty body, not the general one.
  const { icon = '', title, subTitleDrawer, buttonText, secondButtonText } = refusal?.data?.modal ?? UNKNOWN;
  // An icon name that the table doesn't know, or none at all, ends at redInfo. That entry must
  // stay in the table, because the exclamation mark hides its absence from the compiler.
  const { name, color } = ICONS[icon] ?? ICONS.redInfo!;

  useEffect(() => {
    sendEvent('VISUALIZOU_O_DRAWER_DE_ERRO_DE_CNH', {
      SOURCE: source,
      RETENTAVEL: refusal?.data?.retryable ?? false,
      DESC_DO_ERRO: describeFailure(error),
    });
  }, [error, refusal, source]);

  // The drawer is visible for as long as it is mounted, so the parent hides it by no longer
  // rendering it.
  return (
    <Drawer isVisible handleCloseDrawer={onButtonPress} aria-label={title}>
      <Box alignItems="center" mb="24px">
        <Icons icon={name} fill={color} width={40} height={40} />
        <Typography type="subtitle2" align="center" mt="16px" role="heading">
          {title}
        </Typography>
        <Typography type="body2" align="center" mt="8px">
          {fit(subTitleDrawer ?? '')}
        </Typography>
      </Box>
      {isAppOutOfDate(refusal) ? (
        <Button contained text="Atualizar" onPress={openStorePage} />
      ) : (
        <Button contained text={buttonText || UNKNOWN.buttonText} onPress={onButtonPress} />
      )}
      {secondButtonText && onSecondButtonPress ? (
        <Button text={secondButtonText} onPress={onSecondButtonPress} mt="8px" />
      ) : null}
    </Drawer>
  );
};

/**
 * Besides standing in for missing texts, it lends its button text to a set from the service whose
 * own is empty.
 */
const UNKNOWN: LicenseErrorTexts = {
  icon: 'red',
  title: 'Ops! Algo deu errado...',
  subTitleDrawer: 'Ocorreu alguma instabilidade no sistema! Por\nfavor, tente de novo mais tarde.',
  buttonText: 'Valeu, Tarvio!',
};

/**
 * The keys are the icon names that the service uses in its texts; the values translate them into
 * icons and colours of the design system.
 */
const ICONS: Record<string, { name: IconName; color: string } | undefined> = {
  red: { name: 'Erro', color: colors.status_error },
  redInfo: { name: 'Info', color: colors.status_error },
  yellow: { name: 'Alerta', color: colors.status_attention },
  camera: { name: 'Foto', color: colors.brand_primary },
  info: { name: 'Info', color: colors.status_info },
};

/** The error's name for the analytics. */
export const describeFailure = (error: unknown) =>
  readLicenseError(error)?.name ?? ((error as Error | undefined)?.message || 'UNKNOWN');
