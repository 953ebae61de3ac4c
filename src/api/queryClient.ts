import { QueryClient, type QueryKey } from '@tanstack/react-query';

import { whenUserLeaves } from '@/platform/personState';

/** What the first part of a key can be. One that stands here twice, or is misspelt where it is used, would renew nothing. */
export type QueryName =
  | 'app-version'
  | 'BvSimulation'
  | 'BVVehicleModels'
  | 'checkVehicleOwner'
  | 'crlvDocument'
  | 'creditcard-installment-rules'
  | 'creditas'
  | 'creditasExpired'
  | 'driversLicense'
  | 'EligibilityInsurance'
  | 'EligibilityRefi'
  | 'forbiddenPaymentMethods'
  | 'options'
  | 'molicarVehicle'
  | 'orderExpectedDate'
  | 'getAllInsurancesSuhai'
  | 'getQuotationMultiInsurance'
  | 'JustosFipeByPlate'
  | 'JustosQuotation'
  | 'licensingDebits'
  | 'openPayments'
  | 'openProposals'
  | 'OrderDeadlineInfos'
  | 'OrderScheduledDetails'
  | 'keptCrlv'
  | 'orders'
  | 'payment-methods'
  | 'receiptPdf'
  | 'SimulationV3'
  | 'stories'
  | 'tariffService'
  | 'use-tarvio-services'
  | 'useCommunications'
  | 'useCreditasModels'
  | 'useFipeByLicensePlate'
  | 'useFipePricesByCode'
  | 'useFipeValueStatus'
  | 'useFipeYearAndFuel'
  | 'useGetContractSummary'
  | 'insuranceConditions'
  | 'useInsuranceInstallments'
  | 'usePolicyVehicleIdLast'
  | 'useQuotationInsuranceJustos'
  | 'useSendToken'
  | 'userConsents'
  | 'userNotifications'
  | 'userNotificationsCount'
  | 'userPermissions'
  | 'useValidateEmailDomain'
  | 'vehicle'
  | 'vehicleUsageList'
  | 'vehicleAssist'
  | 'vehicleDebits'
  | 'vehicleLicensingInfos'
  | 'viacep'
  | `CustomMutation${'' | 'Variables' | 'Error' | 'Success'}`;

declare module '@tanstack/react-query' {
  interface Register {
    queryKey: readonly [QueryName, ...unknown[]];
  }
}

const TEN_MINUTES = 600_000;

/**
 * Server data stays as it is until somebody renews it; whoever asked for it deals with a failure. A browser that thinks
 * itself offline fails too, rather than wait in silence.
 */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: {
      staleTime: Infinity,
      retry: false,
      // A piece that appears with a failure, or because of it, would ask again, go and come back, without end.
      retryOnMount: false,
      gcTime: TEN_MINUTES,
      refetchOnWindowFocus: false,
      networkMode: 'always',
    },
    mutations: { networkMode: 'always' },
  },
});

/**
 * Has data that are known to have changed fetched anew: at once where they show, else at their next use. A request that is
 * under way may still bring the former ones, so it no longer counts.
 */
export const renew = (queryKey: QueryKey) => {
  void queryClient.cancelQueries({ queryKey });
  return queryClient.invalidateQueries({ queryKey });
};

/** Looks again at data that may have changed meanwhile. What shows stays where that fails. */
export const lookAgain = (queryKey: QueryKey) => {
  void queryClient.invalidateQueries({ queryKey, type: 'inactive', refetchType: 'none' });
  return queryClient.refetchQueries({ queryKey, type: 'active' });
};

whenUserLeaves(() => queryClient.clear());
