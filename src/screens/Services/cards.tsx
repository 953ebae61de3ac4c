import { type ComponentType, Suspense } from 'react';

import { JustosInsurances } from '@/components/insurance/JustosInsurances';
import { SavedQuotationInsurance } from '@/components/insurance/SavedQuotationInsurance';
import { RefiServiceCard } from '@/components/orders/RefiServiceCard';
import { AwaitedServiceCard } from '@/components/services/AwaitedServiceCard';
import { InsuranceOffer } from '@/components/services/InsuranceOffer';
import { LoanOffer } from '@/components/services/LoanOffer';
import { partnerCards } from '@/components/services/partnerCards';

import { AssistServiceCard } from './AssistServiceCard';
import { AssistServiceCardInfo } from './AssistServiceCardInfo';
import type { ServiceName } from './useServices';

const SavedQuotation = () => <SavedQuotationInsurance sourceScreen="Services" />;

const InsuranceOrder = () => (
  <Suspense fallback={<AwaitedServiceCard />}>
    <partnerCards.InsuranceOrder sourceScreen="Tela de Serviços" />
  </Suspense>
);

const ServicesInsuranceOffer = () => <InsuranceOffer origin="Serviços" />;

type ServiceCard = {
  /** The name by which `useServices` says whether the card shows. */
  name: ServiceName;
  component: ComponentType;
};

/** The person's services from top to bottom. */
export const ownServices: ServiceCard[] = [
  { name: 'assistance', component: AssistServiceCard },
  { name: 'loan', component: RefiServiceCard },
  { name: 'quotation', component: SavedQuotation },
  { name: 'insurance', component: InsuranceOrder },
  { name: 'justos', component: JustosInsurances },
];

/** The offers. */
export const offers: ServiceCard[] = [
  { name: 'loanOffer', component: LoanOffer },
  { name: 'insuranceOffer', component: ServicesInsuranceOffer },
  { name: 'assistanceOffer', component: AssistServiceCardInfo },
];
