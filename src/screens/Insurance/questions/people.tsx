import { useState } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { FormStep } from '@/components/forms/FormStep';
import { PersonForm } from '@/components/forms/PersonForm';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { Box, Button, Card, colors, Row, ShapeIcon, Typography } from '@/design-system';
import { useStrFromSuhaiVehicleType } from '@/hooks/insurance/useInsuranceVehicleType';
import { formatCpf } from '@/utils/documents';

import { useMultiInsuranceForm } from '../form';
import { readAnswers } from '../keptAnswers';
import { useMutationGetQuotationMultiInsurance } from '../quotation';
import { useInsuranceNavigation } from '../routes';
import { useWithPerson } from '../useWithPerson';
import { personFields } from './personFields';
import { useQuestionFrame } from './progress';

export const MultiInsurancePersonalInfo = () => {
  const navigation = useInsuranceNavigation();
  return (
    <FormStep
      {...useQuestionFrame()}
      title="Queremos saber um pouco mais sobre você"
      subtitle="Confira e preencha suas informações pessoais."
      fields={OWN_FIELDS}
      fixedButton
      onNext={() => navigation.navigate('MultiInsuranceIsMainDriver')}
    />
  );
};

const OWN_FIELDS = personFields('user');
const DRIVER_FIELDS = personFields('mainDriver');

/** Sends all answers to the insurers, and opens the loader. */
const useAskInsurers = () => {
  const navigation = useInsuranceNavigation();
  const { getValues, setValue } = useMultiInsuranceForm();
  const { mutate } = useMutationGetQuotationMultiInsurance();
  const withPerson = useWithPerson();
  const ask = () => {
    setValue('isWhole', true);
    mutate(getValues('data'));
    navigation.navigate('MultiInsuranceLoadingQuotation');
  };
  return () => withPerson(ask);
};

export const MultiInsuranceIsMainDriver = () => {
  const navigation = useInsuranceNavigation();
  const { getValues, setValue } = useMultiInsuranceForm();
  const ask = useAskInsurers();
  const { name, cpf } = getValues('data.user');

  const answer = (isMainDriver: boolean) => {
    const TELA = isMainDriver ? 'Confirmação de principal condutor' : 'Dados do condutor';
    sendEvent('CLICOU_REDIRECIONAR_COTACAO', { TELA });
    if (isMainDriver) {
      setValue('data.mainDriver', { ...getValues('data.user') });
      return ask();
    }
    // "Sim" copies the person's data to the driver. If the driver is somebody else, this removes the copy. Only such a copy
    // has a phone number.
    const driver = getValues('data.mainDriver') ?? NOBODY;
    if ('phone' in driver || driver.cpf === cpf) setValue('data.mainDriver', NOBODY);
    navigation.navigate('MultiInsuranceDriverInfo');
  };

  return (
    <ServicesLayout
      {...useQuestionFrame()}
      title={`Você é o principal condutor ${useStrFromSuhaiVehicleType('do carro')}?`}
    >
      <Card>
        <Row alignItems="center" style={{ gap: 16 }}>
          <ShapeIcon icon="Pessoa" background={colors.status_info_light} iconSize={24} />
          <Box flex={1}>
            <Typography weight={700}>{name}</Typography>
            <Typography type="body2">CPF {formatCpf(cpf)}</Typography>
          </Box>
        </Row>
      </Card>
      <Box flexGrow={1} justifyContent="flex-end" mt="24px" style={{ gap: 16 }}>
        <Button contained text="Sim" onPress={() => answer(true)} />
        <Button contained text="Não" onPress={() => answer(false)} />
      </Box>
    </ServicesLayout>
  );
};

const NOBODY = { name: '', birthDate: '', cpf: '', maritalStatus: null, gender: null };

export const MultiInsuranceDriverInfo = () => {
  const form = useMultiInsuranceForm();
  const { vehicleId } = form.getValues('data.vehicle');
  const [of] = useState(() => readAnswers(vehicleId)?.of.mainDriver);
  return (
    <PersonForm form={form} cpf="data.mainDriver.cpf" others={NOT_OF_DRIVER} person={{ of }}>
      <FormStep
        {...useQuestionFrame()}
        title={`Queremos saber mais sobre o condutor ${useStrFromSuhaiVehicleType('do carro')}`}
        fields={DRIVER_FIELDS}
        fixedButton
        onNext={useAskInsurers()}
      />
    </PersonForm>
  );
};

const NOT_OF_DRIVER = [
  'data.user',
  'data.vehicle',
  'data.currentInsurance',
  'protection',
  'isWhole',
  'context',
  'creditCardData',
] as const;
