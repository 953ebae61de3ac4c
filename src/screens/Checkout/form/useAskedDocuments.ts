import type { AvailableService } from '@/api/services/vehicleServices';
import { useCheckout } from '@/hooks/checkout/useCheckout';
import { useTarvioServices } from '@/hooks/services/useTarvioServices';
import { isLicensing } from '@/store/checkout/debitSelection';

import { useCheckoutFlow } from '../order/flows';

/** What the order must say of the vehicle's papers, and the person is therefore asked. */
export const useAskedDocuments = () => {
  const { isInSteps } = useCheckoutFlow();
  const { debits, isDigitalDocument, shouldAskCpfAndRenavam } = useCheckout();
  const { licenseService, ecrlvService } = useTarvioServices().data;
  const sellsDocument = debits.some(({ debitType }) => debitType === 'ECRLV');
  const sellsLicensing = debits.some(isLicensing);

  // Only the licensing that brings the document asks for its owner.
  const ownerService = sellsDocument
    ? ecrlvService
    : sellsLicensing && licenseService?.type === 'LICENCIAMENTO'
      ? licenseService
      : undefined;
  const renavamService = isDigitalDocument ? ecrlvService : sellsLicensing ? licenseService : undefined;

  // Who hasn't proven to be the owner says who that is.
  const isUnproven = isDigitalDocument && shouldAskCpfAndRenavam;

  return {
    ownerDocument: Boolean(ownerService) && (isInSteps || isUnproven || demands(ownerService, 'OWNER_DOC')),
    renavam: (isDigitalDocument || sellsLicensing) && (shouldAskCpfAndRenavam || demands(renavamService, 'RENAVAM')),
  };
};

const demands = (service: AvailableService | undefined, type: 'OWNER_DOC' | 'RENAVAM') =>
  Boolean(service?.security?.some((step) => step.type === type && step.status));
