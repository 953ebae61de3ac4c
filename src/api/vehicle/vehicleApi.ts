import { getTestABConfig } from '@/config/testAB';
import { path } from '@/platform/http';
import { onlyDigits } from '@/utils/phone';

import { foreseeable } from '../foreseeable';
import { cloudFunctions, gateway } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';
import type { VehicleLicensingInfos, VehicleOwnerCheck } from './vehicleInfos';
import { toLookupError, type VehicleLookup } from './vehicleLookup';
import type { VehicleAnswer, VehicleBlock } from './vehicleRecord';

const VEHICLE = {
  data: { id: 'number', licensePlate: 'string', modelYear: 'number?', manufacturerYear: 'number?' },
} as const;
const LOOKUP = { status: 'string', 'data?': { 'vehicle?': VEHICLE.data } } as const;

export const vehicleApi = {
  fetchVehicle: foreseeable((id: number, tracing?: TracingOptions) =>
    cloudFunctions.get<{ data: VehicleAnswer }>(path`/get-vehicle/id/${id}?withoutRestrictions=true`, {
      tracing,
      needs: VEHICLE,
    }),
  ),

  fetchRestrictions: (id: number, tracing?: TracingOptions) =>
    cloudFunctions.get<{ data: { blocks?: VehicleBlock[] } }>(path`/v2/vehicle/id/${id}/restrictions`, {
      tracing,
      needs: { data: { 'blocks?': [{ title: 'string' }] } },
      none: { data: { blocks: [] } },
    }),

  fetchVehicleByLicensePlate: async (plate: string, tracing?: TracingOptions) => {
    const form = getTestABConfig().vehicleRenavamLimitation ? '/limited' : '';
    const address = path`/v2/vehicle/license-plate/${plate}` + `${form}?shouldNotSearchBlocks=true`;
    return (await cloudFunctions.get<{ data: VehicleAnswer }>(address, { tracing, needs: VEHICLE })).data.data;
  },

  fetchVehicleByLicensePlateRenavamAndCpfOrCnpj: async (
    plate: string,
    cpfOrCnpj: string,
    renavam: string,
    tracing?: TracingOptions,
  ) => {
    const address = path`/vehicle/license-plate/${plate}/renavam/${onlyDigits(renavam)}/cpf-cnpj/${onlyDigits(cpfOrCnpj)}?shouldNotSearchBlocks=true`;
    return (await cloudFunctions.get<{ data: VehicleAnswer }>(address, { tracing, needs: VEHICLE })).data.data;
  },

  fetchVehicleByLicensePlateAsync: (plate: string, tracing?: TracingOptions) =>
    lookUp(path`/v3/vehicle/license-plate/${plate}/lite`, tracing),

  /** The service may refuse until it gets the vehicle's state. */
  fetchVehicleByLicensePlateAsyncV2: (plate: string, tracing?: TracingOptions, requestedUf?: string) => {
    const query = requestedUf ? path`?requestedUf=${requestedUf}` : '';
    return lookUp(path`/v4/vehicle/license-plate/${plate}/lite` + query, tracing);
  },

  fetchVehicleLicensingInfos: (
    id: number,
    debitBatchId: number,
    isTestABHomeLicensingDebitsEnabled: boolean,
    tracing?: TracingOptions,
  ) =>
    gateway.get<VehicleLicensingInfos>(
      path`/v3/vehicle/${id}/situation?debitsBatchId=${debitBatchId}&isTestABHomeLicensingDebitsEnabled=${isTestABHomeLicensingDebitsEnabled}`,
      { tracing, needs: { title: 'string', vehicleSituation: 'string', lastLicensePaid: 'number?' } },
    ),

  /** Checks whether there are RENAINF fines that aren't in the debits yet. */
  fetchVehicleHasNewRenainf: async (id: number, hasRenainfDebit = false, tracing?: TracingOptions) => {
    const address = path`/v2/vehicle/${id}/situation/renainf?renainfContent=${hasRenainfDebit}`;
    return (await gateway.get<{ existsRenainf: boolean }>(address, { tracing, needs: { existsRenainf: 'boolean' } }))
      .data.existsRenainf;
  },

  checkVehicleOwnerByVehicleId: async (id: number, tracing?: TracingOptions) => {
    const address = path`/vehicle-service-v2/v3/vehicle/check/owner/id/${id}?showOwner=true`;
    return (await gateway.get<VehicleOwnerCheck>(address, { tracing, needs: { group: 'string' } })).data;
  },
};

/** Some refusals come with status 200. */
const lookUp = async (address: string, tracing?: TracingOptions) => {
  const answer = (await cloudFunctions.get<VehicleLookup>(address, { tracing, needs: LOOKUP })).data;
  if (answer.status === 'ERROR') throw toLookupError(address, answer);
  return answer;
};
