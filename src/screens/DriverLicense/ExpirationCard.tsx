/*
 * Shows the expiry date on a card with a coloured badge and, if there is an explanation, opens it
 * in a drawer. Looks and texts come from one `ExpirationContent` record, worked out anew at each
 * render: by `mapExpirationContent` from the licence, or by `mustWait` while `wait` is set.
 * `refresh` fetches the licence under the loader and then either sets `wait`, which turns the open
 * drawer into a notice, or closes the drawer.
 */
import { useState } from 'react';

import type { DriverLicenseRecord, DrawerTexts } from '@/api/driversLicense/driverLicenseRecord';
import { getTransactionId } from '@/api/tracing/tracing';
import { LicenseLoader, useLicenseLoader } from '@/components/driversLicense/LicenseLoader';
import { Box, Button, colors, Drawer, type IconName, Icons, Tip, Typography } from '@/design-system';
import type { TipType } from '@/design-system/tipColors';
import { useDriverLicense } from '@/hooks/driversLicense/useDriverLicense';
import { fetchDriverLicense } from '@/store/driverLicense/actions';
import { useAppDispatch } from '@/store/hooks';

import { BaseCard, CardBadge, CardTop } from './LicenseCards';

/** The licence's expiry date with an explanation, and a button to update the licence's data. */
export const ExpirationCard = () => {
  const dispatch = useAppDispatch();
  const { data: license } = useDriverLicense();
  const [isOpen, setOpen] = useState(false);
  const loader = useLicenseLoader();
  /** The days until the next update is allowed. It is set after the person has asked for one too early. */
  const [wait, setWait] = useState<number>();

  // Compared with undefined, not by truthiness, so a wait of 0 days would still show the notice.
  const content = wait === undefined ? mapExpirationContent(license) : mustWait(license, wait);
  const { drawer } = content;

  const close = () => {
    setOpen(false);
    // Without this, the next press on the card would open the old notice instead of the licence's
    // own explanation.
    setWait(undefined);
  };

  const refresh = async () => {
    const { activeUpdate, state = '', cpf = '', registrationNumber } = license;
    // The licence already says that it is too early, so the person gets the notice without any
    // request.
    if (activeUpdate?.awaitForRetry) return setWait(activeUpdate?.nextRetryInDays ?? USUAL_WAIT);
    const number = registrationNumber ?? undefined;
    const setup = { cpf, cnh: number, registrationNumber: number, state };
    const tracing = { useCase: 'DRIVER_LICENSE_EXPIRATION_USER_UPDATE', transactionId: getTransactionId() } as const;
    try {
      const { activeUpdate: next } = await loader.run(() => dispatch(fetchDriverLicense(state, setup, tracing)));
      // Takes the days from the fresh answer, then from the licence as it was before, then the
      // usual ones. If the answer has no number and the old licence said 5, the notice says 5.
      if (next?.awaitForRetry) setWait(next.nextRetryInDays ?? activeUpdate?.nextRetryInDays ?? USUAL_WAIT);
      else close();
    } catch {
      // A failed update ends here, so the rejection doesn't escape from the press handler. The
      // card goes back to what it showed before.
      close();
    }
  };

  // Without a drawer the card gets no press handler and no arrow. The drawer's visibility also
  // depends on `drawer`, so it closes if a new licence comes without an explanation.
  return (
    <BaseCard flexDirection="column" ml="0px" mr="0px" onPress={drawer && (() => setOpen(true))}>
      <CardTop isOpen={Boolean(drawer)}>
        <CardBadge icon={content.icon} bg={colors[content.iconBg]} color={colors[content.iconColor]} />
      </CardTop>
      <Tip type={content.tipColor} text={content.tipText} />
      <Typography type="body2" weight={700} mt="8px">
        {license.expiration?.date || '--/--/----'}
      </Typography>
      <Typography type="caption" color="neutral_dark">
        Vencimento
      </Typography>

      <Drawer isVisible={isOpen && Boolean(drawer)} handleCloseDrawer={close} aria-label={drawer?.title}>
        <Box alignItems="center" mb="24px">
          <Icons icon={content.drawerIcon} fill={colors[content.iconBg]} width={40} height={40} />
          <Typography type="subtitle2" align="center" mt="16px" role="heading">
            {drawer?.title}
          </Typography>
          <Typography type="body2" align="center" mt="8px">
            {drawer?.info}
          </Typography>
        </Box>
        {canRefresh(license) ? (
          <>
            <Button
              contained
              text="Atualizar informações"
              onPress={refresh}
              disabled={content.buttonDisabled || loader.isRunning}
              mb="8px"
            />
            <Button text="Ok, Entendi" onPress={close} />
          </>
        ) : (
          <Button contained text="Valeu Tarvio!" onPress={close} />
        )}
      </Drawer>
      <LicenseLoader progress={loader.progress} onRequestClose={loader.rest} />
    </BaseCard>
  );
};

/**
 * In days, for when the service asks to wait but names no number.
 */
const USUAL_WAIT = 30;

type ExpirationContent = {
  icon: IconName;
  iconBg: keyof typeof colors;
  iconColor: keyof typeof colors;
  /**
   * A named tip type, or a plain hex colour as in `UNKNOWN`.
   */
  tipColor: TipType | `#${string}`;
  tipText?: string;
  drawerIcon: IconName;
  /** Without it, a press on the card opens nothing. */
  drawer?: DrawerTexts;
  buttonDisabled?: boolean;
};

/**
 * The state is required because the update is requested for it. A licence that has to wait keeps
 * the button too, since pressing it is how the person learns the number of days.
 */
const canRefresh = ({ activeUpdate, state }: DriverLicenseRecord) =>
  Boolean(state && (activeUpdate?.enabled || activeUpdate?.awaitForRetry));

const looks = (
  icon: IconName,
  iconBg: keyof typeof colors,
  tipColor: TipType,
  tipText: string,
  drawerIcon: IconName,
): ExpirationContent => ({ icon, iconBg, iconColor: 'status_success_light', tipColor, tipText, drawerIcon });

const UP_TO_DATE = looks('CalendarioOk', 'status_success', 'SUCCESS', 'Em dia', 'Info');
/**
 * `mapExpirationContent` recognises this very object by identity, so a copy of it in `BY_STATUS`
 * would lose the text about renewal.
 */
const EXPIRED = looks('CalendarioErro', 'status_critical', 'CRITICAL', 'Vencida', 'Warning');

const BY_STATUS: Record<string, ExpirationContent | undefined> = {
  ALERT: looks('Calendario', 'status_attention', 'ATTENTION', 'Já pode renovar', 'Info'),
  WARNING: looks('CalendarioAlerta', 'status_alert', 'ALERT', 'Vence em breve', 'Alerta'),
  ANNULLED: EXPIRED,
  SUSPENDED: looks('CalendarioAlerta', 'status_error', 'ERROR', 'Vencida', 'Warning'),
};

/** The app never says that everything is fine unless the service says so. */
const UNKNOWN: ExpirationContent = {
  icon: 'Calendario',
  iconBg: 'brand_primary_light',
  iconColor: 'brand_primary_dark',
  tipColor: colors.neutral_white,
  drawerIcon: 'Info',
};

export const mapExpirationContent = (license: DriverLicenseRecord): ExpirationContent => {
  const { stopUpdating, expiration } = license;
  // `stopUpdating` wins over the status, but the card still prints the date, which it reads from
  // the licence itself.
  if (stopUpdating || !(expiration?.date || expiration?.status)) return UNKNOWN;
  const content = BY_STATUS[expiration?.status ?? ''];
  // A status that isn't listed above needs no explanation, so the card has no drawer and can't be
  // pressed.
  if (!content) return UP_TO_DATE;
  const { drawer } = expiration;
  // Only ANNULLED leads to `EXPIRED`. SUSPENDED also reads 'Vencida' but is another object, so it
  // keeps the service's texts unchanged.
  if (content !== EXPIRED || !canRefresh(license)) return { ...content, drawer };
  // The drawer exists here even if the service sent none. Without `info` the text would begin with
  // the blank line of `RENEWED`, which `trim` removes.
  return {
    ...content,
    drawer: { title: drawer?.title ?? 'Sua CNH venceu', info: `${drawer?.info ?? ''}${RENEWED}`.trim() },
  };
};

const RENEWED =
  '\n\nSe você já regularizou seu documento clique em atualizar informações para visualizar as informações aqui no aplicativo.';

/**
 * Takes the looks of `EXPIRED` and disables the button, which leaves closing the drawer as the way
 * out. The ending follows the number: 1 gives '1 dia', 30 gives '30 dias'.
 */
const mustWait = (license: DriverLicenseRecord, days: number): ExpirationContent => ({
  ...EXPIRED,
  buttonDisabled: true,
  drawer: {
    title: 'Atenção',
    info:
      'Ao processar as informações com os orgãos oficiais, notamos que seu documento ainda não foi regularizado.\n\n' +
      `Você só poderá atualizar as informações da CNH aqui no aplicativo daqui a ${days} ${days === 1 ? 'dia' : 'dias'}.`,
  },
});
