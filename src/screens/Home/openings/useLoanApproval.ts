import { useNavigation } from '@react-navigation/native';

import { useOpenOverHome } from '@/components/drawers/openByItself';
import { lookAgainAtLoan, useRefi } from '@/hooks/loans/useRefi';
import { useRefreshOnFocus } from '@/hooks/query/useRefreshOnFocus';
import { deviceKeys } from '@/platform/deviceKeys';
import { getMMKVInstance } from '@/platform/fastStore';

/** Tells the person about an approved loan, once on this device. */
export const useLoanApproval = () => {
  const navigation = useNavigation();
  const { data: proposal } = useRefi({ useCase: 'HOME_FOCUS' });
  useRefreshOnFocus(lookAgainAtLoan);

  const isApproved =
    proposal?.partner === 'CREDITAS' &&
    proposal.status === 'CREDITO_APROVADO' &&
    proposal.shouldShowFullDialog === true;

  useOpenOverHome(isApproved && !getMMKVInstance().getBoolean(deviceKeys.loanApprovalShown), () => {
    getMMKVInstance().set(deviceKeys.loanApprovalShown, true);
    navigation.navigate('RefiServiceStackScreen', { screen: 'CreditasFullDialogEmprestimoAprovado' });
  });
};
