import { useNavigation } from '@react-navigation/native';

import { Loading } from '@/components/feedback/Loading';
import { ScreenMessage } from '@/components/feedback/ScreenMessage';
import { ServicesUnreachable } from '@/components/feedback/ServicesUnreachable';
import { useUser } from '@/hooks/user/useUser';

type InsuranceOpeningProps = {
  /** What the first step needs to know couldn't be fetched. */
  isError: boolean;
  onRetry: () => void;
};

/** Stands in an insurance's place until its vehicle is known. An address leads here without one, too. */
export const InsuranceOpening = ({ isError, onRetry }: InsuranceOpeningProps) => {
  const navigation = useNavigation();
  const { hasVehicle, isLoading } = useUser();
  if (isError) return <ServicesUnreachable onRetry={onRetry} />;
  if (hasVehicle || isLoading) return <Loading />;
  return (
    <ScreenMessage
      title="Qual é o seu veículo?"
      text="Cadastre seu veículo para cotar um seguro para ele."
      action="Cadastrar veículo"
      onPress={() => navigation.navigate('VehicleEdit', { previousScreen: 'WithoutVehicle' })}
    />
  );
};
