import { members } from '@/utils/members';

/** Values that the services send and that several features compare with, exactly as they come. */

export const ServiceTypes = members('ECRLV', 'LICENCIAMENTO', 'LICENCIAMENTO_SEM_ECRLV', 'RENAINF', 'DEBITOS', 'CNH');

export const ServiceStatus = { AVAILABLE: 'AVAILABLE', NOT_AVAILABLE: 'NOT AVAILABLE' } as const;

/** What a service asks for before it can be paid: the RENAVAM, the owner's document, the owner's face. */
export const TarvioServiceSecurityModulesType = members('RENAVAM', 'OWNER_DOC', 'BIOMETRIC');

/** Where a look-up of a vehicle stands. While it is processing, the answer comes by push message. */
export const VehicleRequestDataStatus = members('PROCESSING', 'SUCCESS', 'ERROR');

export const VehicleRequestDataErrorCode = members(
  // The vehicle's state isn't served.
  'STATE_NOT_ALLOWED',
  // The vehicle has a Mercosul plate now, which comes with the answer.
  'MERCOSUL',
  // The state must be given before the vehicle can be looked up.
  'REQUEST_UF',
  'NOT_FOUND',
  'NOT_FOUND_INFORM_RENAVAM',
  // The limit of look-ups was reached.
  'FORBIDDEN',
  'DOCUMENT_INCONSISTENCY',
);

export const RefundType = members('TOTAL', 'PARTIAL', 'PARTIAL_OF_A_PART_OF_FEE');

export const CustomErrsInCheckoutPayment = {
  /** Blocks keep the document from being issued, but the licensing can be paid without it. */
  VEHICLE_HAS_BLOCKS_BUT_ALLOW_LICENCIAMENT0_SEM_ECRLV_ERROR: 'VehicleHasBlocksButAllowLicenciamentoSemEcrlvError',
} as const;
