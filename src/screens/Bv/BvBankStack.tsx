import { type ComponentType, useEffect, useState } from 'react';
import { useForm } from 'react-hook-form';

import { cpfOf, findPersonOf } from '@/hooks/autofill/personOfForm';
import { rememberFor } from '@/hooks/autofill/rememberFor';
import { useUser } from '@/hooks/user/useUser';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import type { BvBankStackParams } from '@/navigation/routes';

import type { BvFormValues } from './bvForm';
import { BvSteps, proposalSteps } from './BvSteps';
import { BvBankPickDocumentsScreen } from './documents/BvBankPickDocumentsScreen';
import { BvBankProposalApprovedScreen } from './outcome/BvBankProposalApprovedScreen';
import { BvBankProposalStatusEmAndamento } from './outcome/BvBankProposalStatusEmAndamento';
import {
  BvBankProposalDeniedScreen,
  BvBankProposalPendenteScreen,
  BvBankStatusConcluido,
} from './outcome/plainOutcomes';
import { BvBankQuotationCPFScreen } from './quotation/BvBankQuotationCPFScreen';
import { BvBankQuotationLoadingResultScreen } from './quotation/BvBankQuotationLoadingResultScreen';
import { BvBankQuotationLoanInformationScreen } from './quotation/BvBankQuotationLoanInformationScreen';
import { BvBankQuotationResultListScreen } from './quotation/BvBankQuotationResultListScreen';
import { BvBankQuotationVehicleGeneralInformationScreen } from './quotation/BvBankQuotationVehicleGeneralInformationScreen';
import { BvBankValueProposition } from './quotation/BvBankValueProposition';

/** A loan from BV: a simulation with only this lender, the proposal, and its result. */
export const BvBankStack = () => <BvSteps steps={steps} {...useNewBvForm()} />;

const steps: Record<keyof BvBankStackParams, ComponentType> = {
  BvBankValueProposition,
  BvBankQuotationCPFScreen,
  BvBankQuotationVehicleGeneralInformationScreen,
  BvBankQuotationLoanInformationScreen,
  BvBankQuotationLoadingResultScreen,
  BvBankQuotationResultListScreen,
  ...proposalSteps,
  BvBankProposalPendenteScreen,
  BvBankProposalApprovedScreen,
  BvBankProposalDeniedScreen,
  BvBankStatusConcluido,
  BvBankProposalStatusEmAndamento,
  BvBankPickDocumentsScreen,
};

/** The form, and for whom it opens. The vehicle's data follow when they have loaded. */
const useNewBvForm = () => {
  const { phone } = useUser().data.user;
  const { id: vehicleId, licensePlate: plate, modelYear: ownYear, manufacturerYear, uf: state } = useVehicle().data;
  const modelYear = ownYear || manufacturerYear;
  // This must run before the fields read the device's remembered values.
  useState(() => rememberFor(vehicleId));
  const [person] = useState(() => findPersonOf('bv'));
  const form = useForm<BvFormValues>({
    defaultValues: { user: { cpf: cpfOf(person.of), phone }, vehicle: { vehicleId, plate, modelYear, state } },
  });

  const { getValues, setValue } = form;
  useEffect(() => {
    // An offer belongs to one vehicle, so it stays. Answers without an offer are about the former vehicle and are removed.
    if (vehicleId === getValues('vehicle.vehicleId') || getValues('proposalDetails')) return;
    rememberFor(vehicleId);
    setValue('vehicle', { vehicleId, plate, modelYear, state });
  }, [vehicleId, plate, modelYear, state, getValues, setValue]);

  return { form, person };
};
