/*
 * Turns the reason why no licence can be shown into one screen of texts, a picture, up to two
 * buttons and perhaps a checkbox. A refusal for a missing registration number is settled first,
 * with a form of its own. For the rest, `choose` picks a `Content` record from the constants or
 * builder functions below, and the component maps it onto the design system's `Fallback`. The
 * handlers that need navigation or the refetch live in the component, so the constants hold only
 * texts and pictures and get their buttons at render time.
 */
import { useNavigation } from '@react-navigation/native';

import { sendEvent, sendEventAndBraze } from '@/analytics/analytics';
import { type DriversLicenseError, isAppOutOfDate } from '@/api/driversLicense/driverLicenseRecord';
import type { UserRecord } from '@/api/user/userRecord';
import { appConfig } from '@/config/appConfig';
import { Fallback } from '@/design-system';
import { useDriverLicense } from '@/hooks/driversLicense/useDriverLicense';
import { openStorePage } from '@/platform/storePage';

import { RegistrationNumberRepair } from './RegistrationNumberRepair';
import { WarnCheckBox } from './WarnCheckBox';

type BlockedFeatures = NonNullable<UserRecord['blockedFeatures']>;

/**
 * `soon`, `maintenance` and `status` are read only for SOON, MAINTENANCE and PERMISSION. `error`
 * is looked at before `type` is, because of the registration number's form.
 */
type DriverLicenseFallbackProps = {
  type: 'ERROR' | 'WITHOUT' | 'SOON' | 'MAINTENANCE' | 'PERMISSION' | 'CONSENT';
  error?: DriversLicenseError;
  soon?: BlockedFeatures['CNH_SOON'];
  maintenance?: BlockedFeatures['CNH_MAINTENANCE'];
  /** The status of the holder's face check. */
  status?: string;
};

/**
 * Serves the analytics events and also travels to the state selector as `prevRoute`, so a change
 * here changes a navigation parameter too.
 */
const SOURCE = 'Fallback Tela de CNH 2.0';

/** Fills the licence's tab while there is no licence to show. It explains why, and what the person can do. */
export const DriverLicenseFallback = ({ type, error, soon, maintenance, status }: DriverLicenseFallbackProps) => {
  const navigation = useNavigation();
  const { refetch, isFetching } = useDriverLicense();

  const addLicense = () => {
    sendEventAndBraze('CLICOU_NO_BOTAO_ADICIONAR_CNH', { SOURCE });
    navigation.navigate('StateSelector', { isUpdate: true, prevRoute: SOURCE });
  };
  const authenticate = () => {
    sendEvent('CLICOU_EM_AUTENTICAR_AGORA', { SOURCE });
    const check = { resourceDomain: 'CNH', level: 'MEDIO', userCameFromHome: true } as const;
    navigation.navigate('SelfieAuthInstructionsV2', check);
  };

  // Used twice: as the main button of `without` and, through `errorContent`, as the second button
  // beside another try.
  const add: Content['button'] = ['Adicionar CNH', addLicense];
  const without: Content = { ...WITHOUT, button: add };

  // Whatever has no content of its own ends in `without`: the type WITHOUT, an ERROR whose refusal
  // carries no modal, and a PERMISSION whose status is missing or not listed in `CHECKS`.
  const choose = (): Content => {
    if (type === 'SOON') return soonContent(soon);
    if (type === 'MAINTENANCE') return maintenanceContent(maintenance);
    if (type === 'CONSENT')
      return { ...CONSENT, button: ['Compartilhar dados', () => navigation.navigate('ShareInfos')] };
    if (type === 'ERROR' && error?.data?.modal) return errorContent(error, () => void refetch(), add);
    const check = type === 'PERMISSION' ? CHECKS[status ?? ''] : undefined;
    // `action` is only the button's text, and the handler is joined to it here. NOT_FOUND gets
    // 'Autenticar dados' with `authenticate`, while DENIED and CREATED have no action and so no
    // button.
    return check ? { ...check, button: check.action ? [check.action, authenticate] : undefined } : without;
  };

  // The name is matched as a part, so a longer error name that contains it counts as well. Without
  // a modal the same error goes on to `choose`.
  if (error?.data?.modal && error.name.includes('DriversLicenseMissingRegistrationNumberError')) {
    return <RegistrationNumberRepair error={error} image={pictureOf(error)} />;
  }
  const { overline, title = '', body = '', image, button, secondButton, checkbox } = choose();
  // The main button is disabled only for ERROR while a request is running, so a press can't start
  // a second one meanwhile. The second button stays enabled because it doesn't fetch.
  return (
    <Fallback
      text={{ align: 'center', overline, title, body }}
      image={image && addressOf(image)}
      button={button && { enabled: type !== 'ERROR' || !isFetching, text: button[0], onPress: button[1] }}
      tryLaterButton={secondButton && { enabled: true, text: secondButton[0], onPress: secondButton[1] }}
      checkbox={checkbox ? { text: checkbox, component: <WarnCheckBox label={checkbox} /> } : undefined}
    />
  );
};

type Content = {
  overline?: string;
  title?: string;
  body?: string;
  /**
   * The picture's bare name. The component makes the address from it, so a full address here would
   * be wrapped twice.
   */
  image?: string;
  button?: [text: string, onPress: () => void];
  secondButton?: Content['button'];
  checkbox?: string;
};

const PICTURES = {
  grey: 'FallbackCinzaCnh',
  error: 'FallbackErrorCnh',
  warning: 'FallbackWarningCnh',
  status: 'FallbackStatusCnh',
  maintenance: 'cnh-maintenance',
};

/**
 * 'cnh-maintenance' becomes `img/cnh-maintenance.png` right behind `cdnUrl`, with no slash added,
 * so the configured value has to end with one.
 */
const addressOf = (picture: string) => `${appConfig.cdnUrl}img/${picture}.png`;

const WITHOUT: Content = {
  title: 'Nenhuma CNH cadastrada',
  body: 'Para consultar seus pontos e detalhes das multas, adicione a sua CNH',
  image: PICTURES.grey,
};

const CONSENT: Content = {
  title: 'Compartilhamento de\ndados necessário',
  body: 'Para ver as informações sobre a sua CNH, é\nnecessário consentir com o compartilhamento\ndos seus dados com o Tarvio.',
  image: PICTURES.grey,
};

/** The content for each status of the holder's face check. */
const CHECKS: Record<string, (Omit<Content, 'button'> & { action?: string }) | undefined> = {
  NOT_FOUND: {
    title: 'Encontramos as informações da sua\nCNH',
    body: 'Mas para visualizar, você precisa\nautenticar os seus dados',
    image: PICTURES.warning,
    action: 'Autenticar dados',
  },
  ERROR: {
    title: 'Erro na autenticação\ndos dados',
    body: 'Não conseguimos realizar a\nautenticação. Tente novamente e siga\ncorretamente os passos para tirar a foto',
    image: PICTURES.warning,
    action: 'Tentar novamente',
  },
  DENIED: {
    title: 'Falha na autenticação\ndos dados',
    body: 'Não foi possível realizar a autenticação\ndos seus dados.',
    image: PICTURES.error,
  },
  CREATED: {
    title: 'Autenticação em processamento',
    body: 'Pode levar até 30 minutos para a\nautenticação ser processada.\nVamos te avisar quando ficar disponível',
    image: PICTURES.status,
  },
};

const WARN = 'Me avise quando a CNH estiver no app';

/**
 * The default covers a tab switched off by `CNH_DISABLE_HOME_CARD` alone, where there is no
 * `CNH_SOON` and each text is the standard one. `||` makes an empty text from the service fall
 * back too.
 */
const soonContent = (soon: BlockedFeatures['CNH_SOON'] = {}): Content => ({
  overline: soon.overline || 'Em breve no Tarvio',
  title: soon.newTitle || 'Situação da CNH',
  body:
    soon.subtitle || 'Pra você consultar seus pontos e detalhes das multas de forma simples, transparente e rápida!',
  image: PICTURES.status,
  checkbox: soon.checkBoxText || WARN,
});

const maintenanceContent = (maintenance: BlockedFeatures['CNH_MAINTENANCE']): Content => {
  // The feature can be a bare `true`, which carries no texts. The empty object then leads to the
  // standard ones.
  const { title, subtitle, checkBoxText } = typeof maintenance === 'object' ? maintenance : {};
  return {
    title: title || 'Obras na pista, motorista!',
    body: subtitle || 'Os dados da CNH estão indisponíveis.\nEm breve você volta a conferir aqui :)',
    image: PICTURES.maintenance,
    checkbox: checkBoxText || WARN,
  };
};

/**
 * An icon name that isn't listed gives undefined, and the screen then has no picture. A missing
 * icon is treated as 'red' by both readers of this table.
 */
const BY_ICON: Record<string, string | undefined> = {
  red: PICTURES.error,
  yellow: PICTURES.warning,
  info: PICTURES.status,
};

/**
 * Returns the full address, because the repair form gets it directly. `errorContent` returns the
 * bare name instead, which the component completes.
 */
const pictureOf = ({ data }: DriversLicenseError) => {
  const picture = BY_ICON[data?.modal?.icon ?? 'red'];
  return picture && addressOf(picture);
};

/**
 * The service already has the licence's data, so another try doesn't ask for them. If the person gave wrong data, they can
 * start again.
 */
const errorContent = (error: DriversLicenseError, retry: () => void, add: Content['button']): Content => {
  // `retryable` decides on the buttons. If it is false there are none. If it is true, an outdated
  // app gets only the way to the store, since trying again with the same app wouldn't help, and
  // the others get another try plus the button to add a licence.
  const { retryable, modal } = error.data ?? {};
  const isOutOfDate = isAppOutOfDate(error);
  return {
    title: modal?.title,
    body: modal?.subTitleDrawer,
    image: BY_ICON[modal?.icon ?? 'red'],
    button: retryable ? (isOutOfDate ? ['Atualizar', openStorePage] : ['Tentar novamente', retry]) : undefined,
    secondButton: retryable && !isOutOfDate ? add : undefined,
  };
};
