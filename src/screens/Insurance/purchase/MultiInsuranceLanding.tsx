import { use, useState } from 'react';

import type { FindQuotationOutput } from '@/api/insurance/quotations';
import { FormMemory } from '@/components/forms/FormMemory';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { ContentFeature } from '@/components/services/ContentFeature';
import { ServiceHeader } from '@/components/services/ServiceHeader';
import { Box, colors, Icons, SpaceY, Typography } from '@/design-system';
import { useFittingBreaks } from '@/design-system/useFittingBreaks';
import { useInsuranceVehicleType, useStrFromSuhaiVehicleType } from '@/hooks/insurance/useInsuranceVehicleType';
import { useUser } from '@/hooks/user/useUser';
import { MMKVAccessInterface } from '@/platform/autofill/autofill';
import { MMKVAutoFillKeys } from '@/platform/autofill/keys';
import { markOf } from '@/platform/autofill/markOf';
import { servicesNow } from '@/platform/servicesClock';

import { useMultiInsuranceForm } from '../form';
import { forgetAnswers, readAnswers } from '../keptAnswers';
import { INSURED } from '../questions/quizzes';
import {
  daysLeft,
  setUseMutationGetQuotationMultiInsurance,
  useMutationGetQuotationMultiInsurance,
  useSavedQuotationMultiInsurance,
} from '../quotation';
import { useInsuranceNavigation } from '../routes';
import { answersOf } from './answersOf';
import { SavedQuotationDrawer } from './SavedQuotationDrawer';

/** The insurance's coverage, and a button to get a price. */
export const MultiInsuranceLanding = () => {
  const navigation = useInsuranceNavigation();
  const { getValues, setValue } = useMultiInsuranceForm();
  const { takeOver } = use(FormMemory);
  const { email } = useUser().data.user;
  const { mutate } = useMutationGetQuotationMultiInsurance();
  const { data: saved, isLoading } = useSavedQuotationMultiInsurance();
  const [isDrawerOpen, setDrawerOpen] = useState(false);
  const type = useInsuranceVehicleType();
  const fit = useFittingBreaks();
  const yourVehicle = useStrFromSuhaiVehicleType('seu carro');

  const begin = () => {
    if (saved && daysLeft(saved, servicesNow()) > 0) setDrawerOpen(true);
    else navigation.navigate('MultiInsuranceVehicleInfo');
  };

  const leadOn = ({ params, quotation = [] }: FindQuotationOutput, isReused: boolean) => {
    setDrawerOpen(false);
    // If the person has already started new answers, they continue with those.
    if (!isReused && readAnswers(params.data.vehicle.vehicleId))
      return navigation.navigate('MultiInsuranceVehicleInfo');
    const answers = answersOf(params.data, email);
    takeOver({ ...getValues(), data: answers, protection: params.data.currentInsurance && INSURED });
    if (!isReused) {
      // After a reload, the person's page finds these two only here.
      const { cpf, name, birthDate } = answers.user;
      MMKVAccessInterface.set(MMKVAutoFillKeys.fullName, name, markOf(cpf));
      MMKVAccessInterface.set(MMKVAutoFillKeys.birthday, birthDate, markOf(cpf));
      return navigation.navigate('MultiInsuranceVehicleInfo');
    }
    setValue('isWhole', true);
    forgetAnswers();
    if (quotation.length > 0) {
      setUseMutationGetQuotationMultiInsurance(params.data.vehicle.vehicleId, { plans: quotation, answers });
      return navigation.navigate('MultiInsuranceQuotationScreen');
    }
    // The service has stored the answers, but no prices.
    mutate(getValues('data'));
    return navigation.navigate('MultiInsuranceLoadingQuotation');
  };

  return (
    <ServicesLayout
      disableSubpageHeader
      insetTop={0}
      containerProps={{ px: '0px' }}
      fixedButton
      buttonTitle="Cotar seguro"
      isLoading={isLoading}
      onPressFixedButton={begin}
    >
      <ServiceHeader
        bgColor="light"
        Title={<Title />}
        featureImg={`service-screens/multiInsurance/${type === 'MOTO' ? 'motorcycle' : 'friends'}-traveling.png`}
      />
      <SpaceY y="24px" p="24px">
        <Typography type="subtitle1" role="heading">
          {fit('No Vuziz Udo do Tarvio\ntem seguro de verdade')}
        </Typography>
        <Typography type="subtitle2" role="heading">
          Coberturas disponíveis
        </Typography>
        <ContentFeature
          {...look}
          icon={THEFT[type]}
          title="Roubo e furto"
          description={`Receba até 100% do valor da Fipe, se ${yourVehicle} for ${type === 'MOTO' ? 'roubada ou furtada' : 'roubado ou furtado'}.`}
        />
        <ContentFeature
          {...look}
          icon="Guincho"
          title="Assistência 24 horas"
          description="Guincho de 200km, partindo do local da ocorrência, troca de pneu e muito mais."
        />
        <ContentFeature
          {...look}
          icon="Warning"
          title="Perda total"
          description="Cobertura sem franquia para casos de acidentes, enchentes e outros desastres."
        />
      </SpaceY>
      {isDrawerOpen && saved && (
        <SavedQuotationDrawer
          saved={saved}
          onReuse={() => leadOn(saved, true)}
          onChange={() => leadOn(saved, false)}
          onClose={() => setDrawerOpen(false)}
        />
      )}
    </ServicesLayout>
  );
};

const THEFT = { CARRO: 'AutomovelErro', MOTO: 'Moto', CAMINHAO: 'Caminhao' } as const;

const look = { iconColor: 'brand_primary_darkest', titleColor: 'brand_primary_darkest' } as const;

const Title = () => (
  <Box my="32px">
    <Icons icon="Escudo" width={64} height={64} fill={colors.neutral_darkest} />
  </Box>
);
