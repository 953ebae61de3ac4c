import type { DebitGroup } from '@/api/debits/debits';
import type { AvailableService } from '@/api/services/vehicleServices';
import { Box, type ColorName, colors, type IconName, Icons, Row, Separator, Typography } from '@/design-system';

type GroupNotesProps = {
  debitGroup: DebitGroup;
  service?: AvailableService;
  /** Only said where the licensing could be paid otherwise. */
  isLicensingBlocked: boolean;
};

const NOTE: [icon: IconName, fill: ColorName] = ['Info', 'brand_secondary_dark'];
const WARNING: [icon: IconName, fill: ColorName] = ['Warning', 'status_error'];

/** What there is to know about a group beside its amounts. */
export const GroupNotes = ({ debitGroup: { type, extra_info }, service, isLicensingBlocked }: GroupNotesProps) => {
  const hasNoDocument = service?.type === 'LICENCIAMENTO' && service.status === 'NOT AVAILABLE';
  return (
    <>
      {type === 'LICENCIAMENTO' && isLicensingBlocked && (
        <Note look={WARNING} text="Para pagar seu licenciamento, você precisa desbloquear seu veículo." />
      )}
      {type === 'LICENCIAMENTO' && hasNoDocument && (
        <Note look={NOTE} text="O Documento para esse veículo não é emitido pelo Tarvio no momento" />
      )}
      {extra_info && !isLicensingBlocked && (
        <Note look={LOOKS[extra_info.type ?? ''] ?? NOTE} text={extra_info.description} />
      )}
    </>
  );
};

const LOOKS: Record<string, typeof NOTE> = { WARNING: ['Info', 'status_attention'], ALERT: WARNING };

const Note = ({ look: [icon, fill], text }: { look: typeof NOTE; text: string }) => (
  <Box pt="12px">
    <Separator color="neutral_light" />
    <Row alignItems="center" pt="12px">
      <Icons icon={icon} fill={colors[fill]} />
      <Typography type="caption" color="neutral_dark" flexShrink={1} ml="12px">
        {text}
      </Typography>
    </Row>
  </Box>
);
