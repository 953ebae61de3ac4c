import { UseCaseSelection } from '@/components/onboarding/UseCaseSelection';

export const UseCaseSelector = () => <UseCaseSelection />;
