import type { AvailableService } from '@/api/services/vehicleServices';
import { useCheckout } from '@/hooks/checkout/useCheckout';
import { useTarvioServices } from '@/hooks/services/useTarvioServices';
import { isLicensing } from '@/store/checkout/debitSelection';

import { useCheckoutFlow } from '../order/flows';

/** The vehicle's documents that the order needs, so that the person is asked for them. */
export const useAskedDocuments = () => {
  const { isInSteps } = useCheckoutFlow();
  const { debits, isDigitalDocument, shouldAskCpfAndRenavam } = useCheckout();
  const { licenseService, ecrlvService } = useTarvioServices().data;
  const sellsDocument = debits.some(({ debitType }) => debitType === 'ECRLV');
  const sellsLicensing = debits.some(isLicensing);

  // Only a licensing that includes the document needs the owner's CPF or CNPJ.
  const ownerService = sellsDocument
    ? ecrlvService
    : sellsLicensing && licenseService?.type === 'LICENCIAMENTO'
      ? licenseService
      : undefined;
  const renavamService = isDigitalDocument ? ecrlvService : sellsLicensing ? licenseService : undefined;

  // If the person hasn't proven that they are the owner, they have to say who is.
  const isUnproven = isDigitalDocument && shouldAskCpfAndRenavam;

  return {
    ownerDocument: Boolean(ownerService) && (isInSteps || isUnproven || demands(ownerService, 'OWNER_DOC')),
    renavam: (isDigitalDocument || sellsLicensing) && (shouldAskCpfAndRenavam || demands(renavamService, 'RENAVAM')),
  };
};

const demands = (service: AvailableService | undefined, type: 'OWNER_DOC' | 'RENAVAM') =>
  Boolean(service?.security?.some((step) => step.type === type && step.status));
