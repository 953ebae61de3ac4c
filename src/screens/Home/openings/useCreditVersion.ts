import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { useEligibilityRefi } from '@/hooks/loans/useRefi';

/** The version of the drawer about an overdue licensing, with its name for the analytics. Some versions offer a loan. */
export const useCreditVersion = () => {
  const { testABLicensingDrawer: group } = useTestABConfig();
  const isInTest = group !== 'NONE';
  const { data: eligibility } = useEligibilityRefi(isInTest);
  const hasLender = Object.values(eligibility?.partners ?? {}).some((partner) => partner?.eligible && partner.visible);

  if (!isInTest || !hasLender) return 'Sem_Crédito';
  return group === 'A' ? 'Crédito_Versão_Valor' : 'Crédito_Versão_Banner';
};
