import type { CrlvRecord } from '@/api/crlv/crlvClient';
import type { ColorName } from '@/design-system';

type Known = {
  crlvs: CrlvRecord[];
  /** The current vehicle's plate. */
  plate: string;
  lastLicensePaid: number;
  /** "9 jan 2027" */
  dueDate?: string;
  /** True if the app can issue the newest document. */
  isAvailable: boolean;
};

type Look = {
  text: string;
  type: 'SUCCESS' | 'ALERT' | 'ERROR';
  iconColor: ColorName;
  iconBackground: ColorName;
};

/**
 * The status of the document to show: the current vehicle's, or else the first one. Returns nothing for a status that the
 * app doesn't know.
 */
export const statusCrlv = ({ crlvs, plate, lastLicensePaid, dueDate = '', isAvailable }: Known) => {
  const own = crlvs.find((crlv) => crlv.plate === plate);
  const { status, year } = own ?? crlvs[0]!;
  if (!Object.hasOwn(LOOKS, status)) return undefined;
  const { current, outdated, dateLabel } = LOOKS[status as keyof typeof LOOKS];

  const canBeUpdated = Boolean(own) && isAvailable && lastLicensePaid > year;
  const [day, month] = String(dueDate).split(' ');
  return {
    ...(canBeUpdated ? outdated : current),
    ...(own && dateLabel && month && { crlvDueDateLabel: dateLabel, crlvDueDate: `${day} ${month} ${year + 1}` }),
  };
};

const GOOD = { type: 'SUCCESS', iconColor: 'brand_primary_light', iconBackground: 'brand_primary_dark' } as const;

const PROCESSING: Look = { ...GOOD, text: 'Em processamento', type: 'ALERT' };

const LOOKS = {
  HAS_OVERDUE: {
    current: { text: 'Expirado', type: 'ERROR', iconColor: 'status_error_light', iconBackground: 'status_error' },
    outdated: {
      text: 'Atualizar documento',
      type: 'ALERT',
      iconColor: 'status_alert_light',
      iconBackground: 'status_alert',
    },
    dateLabel: 'Expirado em',
  },
  UP_TO_DATE: {
    current: { ...GOOD, text: 'Em dia' },
    outdated: { ...GOOD, text: 'Atualização disponível' },
    dateLabel: 'Válido até',
  },
  PROCESSING: { current: PROCESSING, outdated: PROCESSING, dateLabel: '' },
} satisfies Record<string, { current: Look; outdated: Look; dateLabel: string }>;
