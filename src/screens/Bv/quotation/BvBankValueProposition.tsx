import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { TarvioEmprestimosLanding } from '@/components/loans/TarvioEmprestimosLanding';

import { useBvNavigation } from '../routes';

export const BvBankValueProposition = () => {
  const navigation = useBvNavigation();
  return (
    <ServicesLayout
      disableSubpageHeader
      insetTop="0px"
      containerProps={{ px: '0px' }}
      fixedButton
      buttonTitle="Simular empréstimo"
      onPressFixedButton={() => navigation.navigate('BvBankQuotationCPFScreen')}
    >
      <TarvioEmprestimosLanding />
    </ServicesLayout>
  );
};
