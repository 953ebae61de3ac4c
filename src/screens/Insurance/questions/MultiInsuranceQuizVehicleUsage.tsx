import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useWatch } from 'react-hook-form';

import { quotationClient, type VehicleUsage } from '@/api/insurance/quotations';
import { Loading } from '@/components/feedback/Loading';
import { OptionsFailed } from '@/components/forms/OptionsFailed';
import { QuizOptions } from '@/components/forms/QuizOptions';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { useInsuranceVehicleType, useStrFromSuhaiVehicleType } from '@/hooks/insurance/useInsuranceVehicleType';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

import { type MultiInsuranceFormValues, useMultiInsuranceForm } from '../form';
import { useInsuranceNavigation } from '../routes';
import { useQuestionFrame } from './progress';

/** Asks how the vehicle is used. The rare uses are in a separate list. */
export const MultiInsuranceQuizVehicleUsage = () => {
  const navigation = useInsuranceNavigation();
  const search = useNavigation();
  const { setValue } = useMultiInsuranceForm();
  const frame = useQuestionFrame();
  const title = `Como você usa ${useStrFromSuhaiVehicleType('seu carro')}?`;
  const { data: usages, isFetching, refetch } = useVehicleUsageList();
  const [use, type] = useWatch<MultiInsuranceFormValues, ['data.vehicle.useDut', 'data.vehicle.useType']>({
    name: ['data.vehicle.useDut', 'data.vehicle.useType'],
  });

  const answer = ({ value, useType }: VehicleUsage) => {
    setValue('data.vehicle.useDut', value);
    setValue('data.vehicle.useType', useType);
    navigation.navigate('MultiInsuranceQuizParkAtHomeQuestion');
  };

  const usual = usages?.filter(({ tags }) => !tags?.includes(OTHER)) ?? [];
  const others = usages?.filter(({ tags }) => tags?.includes(OTHER)) ?? [];

  const openOthers = () =>
    search.navigate('SearchableSelectStack', {
      screen: 'SearchListScreen',
      params: {
        title: OTHER_USES,
        searchLabel: OTHER_USES,
        searchPlaceholder: '',
        options: others.map(({ label }, index) => ({ label, value: index })),
        // The list has to close first. If both happened at once, a browser's back button would skip this question.
        onChange: (index) => setTimeout(() => answer(others[Number(index)]!)),
      },
    });

  // Two uses can have the same code, so the position in the list identifies them.
  const options = [
    ...usual.map(({ label }, index) => ({ label, value: index })),
    ...(others.length > 0 ? [{ label: OTHER_USES, value: OTHER }] : []),
  ];
  const isChosen = ({ value, useType }: VehicleUsage) => value === use && useType === type;
  const chosen = others.some(isChosen) ? OTHER : usual.findIndex(isChosen);

  return (
    <ServicesLayout {...frame} title={title}>
      {isFetching && !usages && <Loading />}
      {!isFetching && options.length === 0 && <OptionsFailed retry={() => void refetch()} />}
      <QuizOptions
        label={title}
        options={options}
        value={chosen}
        onSelect={({ value }) => (value === OTHER ? openOthers() : answer(usual[Number(value)]!))}
      />
    </ServicesLayout>
  );
};

const OTHER = 'Outras';
const OTHER_USES = 'Outras utilizações';

const useVehicleUsageList = () => {
  const type = useInsuranceVehicleType();
  const { id } = useVehicle().data;
  return useQuery({
    queryKey: ['vehicleUsageList', type, id],
    queryFn: () => quotationClient.getInsuranceQuizVehicleUsageList(type, id),
    enabled: Boolean(id),
    retryOnMount: true,
  });
};
