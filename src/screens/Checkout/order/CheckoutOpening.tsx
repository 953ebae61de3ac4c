import { useNavigation } from '@react-navigation/native';

import { Loading } from '@/components/feedback/Loading';
import { ScreenMessage } from '@/components/feedback/ScreenMessage';
import { Layout } from '@/components/layout/Layout';
import { SimpleHeader } from '@/design-system';
import { useUser } from '@/hooks/user/useUser';

type CheckoutOpeningProps = {
  /** True if data that decide about the items couldn't be loaded. */
  isError: boolean;
  refetch: () => void;
};

/** Replaces a checkout until it is ready, or explains why it can't open. */
export const CheckoutOpening = ({ isError, refetch }: CheckoutOpeningProps) => {
  const navigation = useNavigation();
  const { hasVehicle, isLoading } = useUser();
  const addVehicle = () => navigation.navigate('VehicleEdit', { previousScreen: 'WithoutVehicle' });

  return (
    <Layout noPadding neutral_lightest>
      <SimpleHeader title="Pagamento" />
      {!hasVehicle && !isLoading ? (
        <ScreenMessage
          title="Qual é o seu veículo?"
          text="Cadastre seu veículo para ver e pagar os débitos dele."
          action="Cadastrar veículo"
          onPress={addVehicle}
        />
      ) : isError ? (
        <ScreenMessage
          title="Não conseguimos preparar seu pagamento"
          text="Faltam informações do seu veículo. Confira sua conexão e tente de novo."
          action="Tentar de novo"
          onPress={refetch}
        />
      ) : (
        <Loading />
      )}
    </Layout>
  );
};
