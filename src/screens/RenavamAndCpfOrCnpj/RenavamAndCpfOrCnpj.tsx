import { useNavigation } from '@react-navigation/native';
import { FormProvider, useForm } from 'react-hook-form';

import { sendEvent, sendEventAndBraze } from '@/analytics/analytics';
import { vehicleApi } from '@/api/vehicle/vehicleApi';
import { toVehicleRecord, type VehicleRecord } from '@/api/vehicle/vehicleRecord';
import type { ControlledFieldDescriptor } from '@/components/forms/controlledFields';
import { ownerDocumentField } from '@/components/forms/ownerDocumentField';
import { RenderControlledFieldList } from '@/components/forms/RenderControlledFieldList';
import { OnboardingStep } from '@/components/onboarding/OnboardingStep';
import { PlateSteps } from '@/components/plate/PlateSteps';
import { foundVehicle, refusedPlate, usePlateSteps } from '@/components/plate/usePlateSteps';
import { Button, ProgressBar, Row, Typography } from '@/design-system';
import { useReturnToHome } from '@/hooks/home/useReturnToHome';
import { useParams } from '@/hooks/navigation/useParams';
import { CHANGE_OF_PLATE, useChangeVehicle } from '@/hooks/plate/useChangeVehicle';

/** Finds a vehicle if its plate alone isn't enough for the services. */
export const RenavamAndCpfOrCnpj = () => {
  const navigation = useNavigation();
  const { plate: given = '', cameFromOnboarding } = useParams<'RenavamAndCpfOrCnpj'>();
  const form = useForm({ reValidateMode: 'onBlur', defaultValues: { renavam: '', cpf: '' } });
  const steps = usePlateSteps();
  const returnToHome = useReturnToHome();
  const changeVehicle = useChangeVehicle();
  const plate = given.toUpperCase();

  const search = form.handleSubmit(({ renavam, cpf }) =>
    steps.work(async () => {
      sendEvent('CLICOU_SALVAR_PLACA_RENAVAM', { PLACA: plate });
      try {
        const answer = await vehicleApi.fetchVehicleByLicensePlateRenavamAndCpfOrCnpj(
          plate,
          cpf,
          renavam,
          CHANGE_OF_PLATE,
        );
        return foundVehicle(toVehicleRecord(answer), 'success');
      } catch (error) {
        return refusedPlate(error, plate);
      }
    }),
  );

  const confirm = ({ licensePlate }: VehicleRecord) =>
    steps.work(async () => {
      const properties = { PLACA: licensePlate.toUpperCase(), TELA_DE_ORIGEM_TROCA_DE_PLACA: 'HOME' };
      sendEventAndBraze('ADICIONOU_UM_NOVO_VEICULO', properties);
      try {
        await changeVehicle(licensePlate);
        return { mark: 'success', next: returnToHome };
      } catch (error) {
        return refusedPlate(error, licensePlate);
      }
    });

  return (
    <FormProvider {...form}>
      <OnboardingStep
        {...(cameFromOnboarding ? SIGNING_UP : { title: 'Informar Renavam' })}
        onBack={navigation.goBack}
        footer={
          <Button contained text="Continuar" onPress={() => void search()} disabled={steps.step.name !== 'typing'} />
        }
      >
        {!cameFromOnboarding && (
          <Row justifyContent="space-between" mb="24px">
            <Typography color="neutral_dark">Placa</Typography>
            <Typography weight={700}>{plate}</Typography>
          </Row>
        )}
        <RenderControlledFieldList items={FIELDS} y="16px" />
        <PlateSteps {...steps} origin="HOME" onConfirm={confirm} />
      </OnboardingStep>
    </FormProvider>
  );
};

const SIGNING_UP = {
  title: 'Precisamos de mais algumas informações',
  subtitle: 'Os campos com * são obrigatórios',
  progress: <ProgressBar initialStep={2} step={3} totalSteps={4} />,
};

const FIELDS: ControlledFieldDescriptor[] = [
  {
    _type: 'input',
    name: 'renavam',
    label: 'Número do Renavam*',
    type: 'renavam',
    required: true,
    validateMessage: 'Renavam inválido',
    shouldNotValidateWhileTyping: true,
  },
  { ...ownerDocumentField, name: 'cpf' },
];
