import { useWatch } from 'react-hook-form';

import { type JustosFipeVehicle, justosClient } from '@/api/insurance/justos';
import { Loading } from '@/components/feedback/Loading';
import { TryAgain } from '@/components/feedback/TryAgain';
import { FormStep } from '@/components/forms/FormStep';
import type { RowOf } from '@/components/forms/PaymentFormRenderer';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { Loader } from '@/components/loaders/Loader';
import { MaybeVehicleDetails } from '@/components/services/VehicleInformation';
import { Box, Disclaimer, Typography } from '@/design-system';
import { useUser } from '@/hooks/user/useUser';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { MMKVAutoFillKeys } from '@/platform/autofill/keys';
import { formatCpf } from '@/utils/documents';
import { defaultDropDownItem } from '@/utils/dropdownItem';

import { type JustosFormValues, useJustosForm } from '../form';
import { useFipeByPlateJustos } from '../justosQueries';
import { useJustosNavigation } from '../routes';
import { useSendStep, useTellStep, useToken } from './useStep';

/** Asks for the vehicle's version and its owner. */
export const JustosVehicleInformation = () => {
  const { data, isFetching, refetch } = useFipeByPlateJustos(useToken());
  useTellStep('Dados básicos do veículo');

  if (data?.vehicles.length) return <Version versions={data.vehicles} />;
  return (
    <ServicesLayout step={2} totalSteps={6}>
      {isFetching ? (
        <Loading />
      ) : (
        <TryAgain
          text={
            data
              ? 'A Justos não encontrou o seu carro na tabela de preços.'
              : 'Não conseguimos buscar os dados do seu carro.'
          }
          onPress={() => void refetch()}
        />
      )}
    </ServicesLayout>
  );
};

const Version = ({ versions }: { versions: JustosFipeVehicle[] }) => {
  const navigation = useJustosNavigation();
  const { getValues, setValue } = useJustosForm();
  const { brand, model, fuel } = useWatch<JustosFormValues, 'vehicle'>({ name: 'vehicle' });
  const ownerRelationship = useWatch<JustosFormValues, 'ownerRelationship'>({ name: 'ownerRelationship' });
  const { phone = '' } = useUser().data.user;
  const { id: vehicleId, licensePlate: plate } = useVehicle().data;
  const { sendStep, isSending } = useSendStep('vehicle');

  const ofBrand = versions.filter((one) => one.brand === brand);
  const ofModel = ofBrand.filter((one) => one.model === model);
  const version = ofModel.find((one) => one.fuel === fuel);

  /** Clears the choices that depended on the former one. If only one version is left, it is selected. */
  const chooseAnew = (left: JustosFipeVehicle[], ...fields: ('model' | 'fuel')[]) => {
    for (const field of fields) setValue(`vehicle.${field}`, left.length === 1 ? left[0]![field] : null);
  };

  const fields: RowOf<JustosFormValues>[] = [
    {
      ...choice,
      name: 'vehicle.brand',
      label: 'Qual é a marca?',
      options: optionsOf(versions, 'brand', 'Escolha a marca'),
      onValueChange: (chosen) =>
        chooseAnew(
          versions.filter((one) => one.brand === chosen),
          'model',
          'fuel',
        ),
      MMKVKey: MMKVAutoFillKeys.justosBrand,
    },
    {
      ...choice,
      name: 'vehicle.model',
      label: 'Qual é o modelo?',
      options: optionsOf(ofBrand, 'model', 'Escolha o modelo'),
      onValueChange: (chosen) =>
        chooseAnew(
          ofBrand.filter((one) => one.model === chosen),
          'fuel',
        ),
      MMKVKey: MMKVAutoFillKeys.justosModel,
    },
    {
      ...choice,
      name: 'vehicle.fuel',
      label: 'Qual é o combustível?',
      options: optionsOf(ofModel, 'fuel', 'Escolha o combustível'),
      MMKVKey: MMKVAutoFillKeys.justosFuelType,
    },
    {
      ...choice,
      name: 'ownerRelationship',
      label: 'Qual a sua relação com o proprietário?',
      options: relationships,
      MMKVKey: MMKVAutoFillKeys.ownerRelationshipDropdown,
    },
  ];

  const send = async () => {
    const { cpf, token = '' } = getValues();
    const user = { phone, cpf: formatCpf(cpf) };
    await justosClient.sendJustosVehicle({ user, vehicle: { plate, vehicleId, ...version! }, token });
  };

  return (
    <FormStep
      step={2}
      totalSteps={6}
      fixedButton
      heading={<Heading />}
      fields={fields}
      isButtonDisabled={!version}
      onNext={() => sendStep(send, () => navigation.navigate('JustosQuizArmoured'))}
    >
      {ownerRelationship !== OWNER && (
        <Box mt="24px">
          <Disclaimer
            color="INFO"
            iconName="Info"
            text="Depois de contratar, você vai precisar nos enviar uma foto de um documento para comprovar essa relação."
          />
        </Box>
      )}
      <Loader visible={isSending} />
    </FormStep>
  );
};

const Heading = () => (
  <Box pb="24px" style={{ gap: 24 }}>
    <MaybeVehicleDetails />
    <Typography type="subtitle1" role="heading">
      Conte mais do seu carro
    </Typography>
  </Box>
);

const choice = { _type: 'dropdown', required: true } as const;

/** Each value once. With a single version, there is nothing to choose. */
const optionsOf = (versions: JustosFipeVehicle[], field: 'brand' | 'model' | 'fuel', placeholder: string) => [
  ...(versions.length === 1 ? [] : defaultDropDownItem(placeholder)),
  ...[...new Set(versions.map((version) => version[field]))].map((value) => ({ label: value, value })),
];

const OWNER = 'Sou eu';

const relationships = [
  ...defaultDropDownItem('Escolha uma opção'),
  ...[OWNER, 'Irmã/Irmão', 'Cônjuge', 'Mãe/Pai', 'Outros'].map((label) => ({ label, value: label })),
];
