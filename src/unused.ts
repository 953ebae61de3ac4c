/**
 * Agreed parts of the app that no code uses today. They stay because a switch, a partner or a next version may need them.
 * When you use one, take it from this list. `npm run check` finds all other unused code, and that code can go.
 */
export { sendUserPropertiesToFirebase, setUserPhoneBraze } from '@/analytics/analytics';
export {
  amplitudeEventRefiClicouAlterarProposta,
  amplitudeEventRefiClicouReenviarProposta,
  amplitudeEventRefiEnviarPropostaAlterada,
  amplitudeVisulizouAPropostaDeValorCreditas,
} from '@/analytics/funnels/creditas';
export { hasDebitsInProcess } from '@/api/debits/debits';
export { hasOverdueUniqueQuota, hasSecondOrMoreInstallment } from '@/api/debits/ipvaPredicates';
export { getBrazeOrderDTO } from '@/api/orders/orderProperties';
export { VehicleTypesFormatted } from '@/api/vehicle/vehicleRecord';
export { Footer } from '@/components/layout/Footer';
export {
  getDelayToFinishTimer,
  getDelayToOpenTourModalConfig,
  getWhatsappRefiCreditasConfig,
} from '@/config/remoteSwitches';
export { Show } from '@/design-system';
export { fetchDeeplinkCheckoutInfos } from '@/screens/Checkout/state/choices';
export { isRefiContextState, useRefiContext } from '@/screens/Creditas/RefiContext';
export { TextLineCompartilhamentoCreditasSimulacao } from '@/screens/Creditas/sharing/shareLines';
export { FipeDrawer, RenainfDrawer } from '@/screens/Home/openings/MoreTours';
export { rehydrateState } from '@/store/checkout/checkout';
export { getInstallmentsTextPieces } from '@/store/checkout/installmentTexts';
export { saveLicensePlate } from '@/store/licensePlate/actions';
export { removeNotificationBadge, setExitButton, setFetchData, setModalVisible } from '@/store/ui/ui';
export { fetchUserWithoutDebits, saveUserCpf } from '@/store/user/actions';
export { removeTimezone } from '@/utils/dates';
export { debounce } from '@/utils/debounce';
export { MaskMoney, fromFormattedMoneyToFloat, moneyUtils } from '@/utils/money';
