import { members } from '@/utils/members';

/** Values from the services that several features use, spelt exactly as the services send them. */

export const ServiceTypes = members('ECRLV', 'LICENCIAMENTO', 'LICENCIAMENTO_SEM_ECRLV', 'RENAINF', 'DEBITOS', 'CNH');

export const ServiceStatus = { AVAILABLE: 'AVAILABLE', NOT_AVAILABLE: 'NOT AVAILABLE' } as const;

/** The proof that a service needs before it can be paid: the RENAVAM, the owner's document, or the owner's face. */
export const TarvioServiceSecurityModulesType = members('RENAVAM', 'OWNER_DOC', 'BIOMETRIC');

/** The status of a vehicle's look-up. If it is still processing, the answer comes by push message. */
export const VehicleRequestDataStatus = members('PROCESSING', 'SUCCESS', 'ERROR');

export const VehicleRequestDataErrorCode = members(
  // The app doesn't serve the vehicle's state.
  'STATE_NOT_ALLOWED',
  // The vehicle has a Mercosul plate now. The answer includes it.
  'MERCOSUL',
  // The service needs the vehicle's state first.
  'REQUEST_UF',
  'NOT_FOUND',
  'NOT_FOUND_INFORM_RENAVAM',
  // The person has reached the limit of look-ups.
  'FORBIDDEN',
  'DOCUMENT_INCONSISTENCY',
);

export const RefundType = members('TOTAL', 'PARTIAL', 'PARTIAL_OF_A_PART_OF_FEE');

export const CustomErrsInCheckoutPayment = {
  /** Because of blocks, the document can't be issued. But the licensing can be paid without it. */
  VEHICLE_HAS_BLOCKS_BUT_ALLOW_LICENCIAMENT0_SEM_ECRLV_ERROR: 'VehicleHasBlocksButAllowLicenciamentoSemEcrlvError',
} as const;
