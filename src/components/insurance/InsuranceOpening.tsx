import { useNavigation } from '@react-navigation/native';

import { Loading } from '@/components/feedback/Loading';
import { ResultScreen } from '@/components/feedback/ResultScreen';
import { RoadsideHelp } from '@/components/feedback/RoadsideHelp';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { colors, Icons } from '@/design-system';
import { useUser } from '@/hooks/user/useUser';

type InsuranceOpeningProps = {
  /** The data that the first step needs, if they couldn't be loaded. */
  failed?: 'vehicle' | 'insurers' | false;
  onRetry: () => void;
};

/** Replaces an insurance's screen until its vehicle is known. The page's address can open that screen without a vehicle. */
export const InsuranceOpening = ({ failed, onRetry }: InsuranceOpeningProps) => {
  const navigation = useNavigation();
  const { hasVehicle, isLoading } = useUser();
  const picture = <Icons icon="Escudo" width={64} height={64} fill={colors.brand_primary_dark} />;
  if (failed) {
    return (
      <ResultScreen picture={picture} {...FAILURES[failed]} action="Tentar de novo" onPress={onRetry}>
        <RoadsideHelp />
      </ResultScreen>
    );
  }
  if (hasVehicle || isLoading) {
    return (
      <ServicesLayout>
        <Loading />
      </ServicesLayout>
    );
  }
  return (
    <ResultScreen
      picture={picture}
      title="Qual é o seu veículo?"
      text="Cadastre seu veículo para cotar um seguro para ele."
      action="Cadastrar veículo"
      onPress={() => navigation.navigate('VehicleEdit', { previousScreen: 'WithoutVehicle' })}
    />
  );
};

const FAILURES = {
  vehicle: { title: 'Não conseguimos falar com o Tarvio', text: 'Confira sua conexão e tente de novo.' },
  insurers: { title: 'Não conseguimos consultar as seguradoras agora.', text: 'Tente de novo em instantes.' },
};
