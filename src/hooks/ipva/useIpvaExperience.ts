import { getPaymentMethodAvailableForDebitBatch } from '@/api/debits/getPaymentMethodAvailableForDebitBatch';
import { getCurrentIPVAFromDebits, type IpvaFromDebits } from '@/api/debits/ipva';
import {
  hasAllOverdueIpva,
  hasInstallmentByQuota,
  hasOpenedInstallments,
  hasOverdueInstallmentByQuota,
  hasSomeOverdueInstallment,
} from '@/api/debits/ipvaPredicates';
import { hasNotCompletedActionTodayOrNotCompleted } from '@/api/user/completedActions';
import { getMMKVInstance } from '@/platform/fastStore';

import { useForbiddenPaymentMethodsPerDebit } from '../checkout/useForbiddenPaymentMethodsPerDebit';
import { useTestABConfig } from '../config/useRemoteConfig';
import { useDebits } from '../debits/useDebits';
import { useUser } from '../user/useUser';
import { useVehicle } from '../vehicle/useVehicle';
import { changeIpvaState, useIpvaState } from './ipvaState';
import { useIpvaStateConfig } from './useIpvaStateConfig';

/** Which IPVA pieces the app shows for the current vehicle, and the IPVA that they speak of. */
export const useIpvaExperience = () => {
  const { uf } = useVehicle().data;
  const { data: debits, isLoading: areDebitsLoading, isError: haveDebitsFailed } = useDebits();
  const { completedActions } = useUser().data.user;
  const { testABHomeIpva } = useTestABConfig();
  const { openAlertIpva } = useIpvaState();
  const config = useIpvaStateConfig();

  const ipvaDebits = getCurrentIPVAFromDebits(debits, config.ipvaYear);
  const isInTime = config.isEnableForState && debits.showDebits && !hasAllOverdueIpva(ipvaDebits);
  const { data: forbidden, isLoading: areMethodsLoading } = useForbiddenPaymentMethodsPerDebit(isInTime);
  const methods = getPaymentMethodAvailableForDebitBatch(ipvaDebits, forbidden, config.paymentOptions);
  const isActive = isInTime && methods.hasPaymentMethodAvailable;

  const isSeason = isActive && Boolean(testABHomeIpva);
  const isAwaited = (areDebitsLoading && !haveDebitsFailed) || areMethodsLoading;
  const isFullDialogEnabled =
    isActive &&
    config.fullDialogEnabled &&
    hasInstallmentByQuota(ipvaDebits, 1) &&
    !hasOverdueInstallmentByQuota(ipvaDebits, 1);

  return {
    /** What the rest says may still change with the first answers. */
    isAwaited,
    /** Home looks as it did the last time until the answers have come: it would change under the person's eyes. */
    isHomeIpvaEnabled: isAwaited ? wasHomeIpva() : isSeason,
    /** The IPVA screen may be opened. */
    isFullDialogEnabled,
    /** It opens by itself, once a day. */
    isFullDialogForcedShowEnabled:
      isFullDialogEnabled &&
      !hasBegunToPay(uf, ipvaDebits) &&
      hasNotCompletedActionTodayOrNotCompleted(completedActions?.ipvaScreen),
    isAlertEnabled: isSeason && config.alertEnabled,
    isCarrouselEnabled: isActive && config.carouselEnabled,
    ipvaDebits,
    /** All of it can be paid with these, by the services' own names. */
    availablePaymentMethods: methods.availablePaymentMethods,
    openAlertIpva,
    setOpenAlertIpva,
  };
};

const HOME_IPVA = 'HOME_IPVA';
const wasHomeIpva = () => getMMKVInstance().getBoolean(HOME_IPVA) ?? false;

/** For the next start. */
export const rememberHomeIpva = (isHomeIpva: boolean) => getMMKVInstance().set(HOME_IPVA, isHomeIpva);

const setOpenAlertIpva = (openAlertIpva: boolean) => changeIpvaState({ openAlertIpva });

/** The states tell in their own ways that the choice between one payment and several is no longer new. */
const hasBegunToPay = (uf: string, ipva: IpvaFromDebits) =>
  (uf === 'SP' && ipva.uniqueQuotaIPVA?.some(({ description }) => description === 'Todas as parcelas restantes')) ||
  (uf === 'SC' && (hasOpenedInstallments(ipva) || hasSomeOverdueInstallment(ipva)));
