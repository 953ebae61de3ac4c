/*
 * Shows the landing page for the loan, whose fixed button starts the simulation at the CPF page.
 * `Landing` is a component of its own, so its navigation hook runs only once `LoanEntrance`
 * renders its children.
 */
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { LoanEntrance } from '@/components/loans/LoanEntrance';
import { TarvioEmprestimosLanding } from '@/components/loans/TarvioEmprestimosLanding';

import { useBvNavigation } from '../routes';

export const BvBankValueProposition = () => (
  <LoanEntrance>
    <Landing />
  </LoanEntrance>
);

const Landing = () => {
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
