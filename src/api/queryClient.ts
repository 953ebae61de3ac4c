import { QueryClient, type QueryKey } from '@tanstack/react-query';

import { whenUserLeaves } from '@/platform/personState';

/** The possible first parts of a query key. The type prevents duplicate and misspelt names, which would renew nothing. */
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
 * Data from the server stay until the code renews them. The caller handles a failure. If a browser believes that it is
 * offline, requests fail at once instead of waiting.
 */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: {
      staleTime: Infinity,
      retry: false,
      // Otherwise a component that appears after a failure would ask again, disappear and come back, without end.
      retryOnMount: false,
      gcTime: TEN_MINUTES,
      refetchOnWindowFocus: false,
      networkMode: 'always',
    },
    mutations: { networkMode: 'always' },
  },
});

/**
 * Loads data again that are known to have changed: at once if they are visible, otherwise at their next use. A running
 * request may still bring the old data, so it is cancelled.
 */
export const renew = (queryKey: QueryKey) => {
  void queryClient.cancelQueries({ queryKey });
  return queryClient.invalidateQueries({ queryKey });
};

/** Loads data again that may have changed. If that fails, the visible data stay. */
export const lookAgain = (queryKey: QueryKey) => {
  void queryClient.invalidateQueries({ queryKey, type: 'inactive', refetchType: 'none' });
  return queryClient.refetchQueries({ queryKey, type: 'active' });
};

/** The same, but a request that is already running is enough. */
export const lookOnceMore = (name: QueryName) =>
  queryClient.isFetching({ queryKey: [name] }) > 0 ? undefined : lookAgain([name]);

whenUserLeaves(() => queryClient.clear());
