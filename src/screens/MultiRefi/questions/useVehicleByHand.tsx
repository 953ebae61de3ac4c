import { useQuery } from '@tanstack/react-query';
import { useWatch } from 'react-hook-form';

import { type CreditasModel, multiRefiClient } from '@/api/loans/simulationClient';
import { OptionsFailed } from '@/components/forms/OptionsFailed';
import type { FieldOf, RowOf } from '@/components/forms/PaymentFormRenderer';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import type { AutofillKey } from '@/platform/autofill/keys';
import { MMKVAutoFillKeys } from '@/platform/autofill/keys';
import { path } from '@/platform/http';
import { defaultDropDownItem } from '@/utils/dropdownItem';

import { type MultiRefiFormValues, useMultiRefiForm } from '../form';
import { loanVehicleRow, ownerField } from './vehicleFields';

/**
 * All fields for a vehicle that the FIPE table doesn't have. Each choice reduces the options of the fields below it, and
 * clears their former choices.
 */
export const useVehicleByHand = () => {
  const { setValue, getValues } = useMultiRefiForm();
  const { brand: ourBrand, model: ourModel, modelYear, manufacturerYear } = useVehicle().data;
  const year = modelYear || manufacturerYear;
  const { brand, version, creditas } = useWatch<MultiRefiFormValues, 'vehicle'>({ name: 'vehicle' }) ?? {};
  const catalogue = useQuery({
    queryKey: ['useCreditasModels', year, brand, ourModel],
    queryFn: () => multiRefiClient.fetchCreditasModels({ year, brand: brand!, ourModel }),
    enabled: Boolean(year && brand),
    retryOnMount: true,
  });
  const rows = catalogue.data ?? [];
  const ofModel = rows.filter(({ model }) => model === creditas?.model);
  const ofVersion = ofModel.filter(({ modelVersion }) => modelVersion === version);

  const clear = (...names: (typeof CHAIN)[number][]) => names.forEach((name) => setValue(name, null));

  const choiceOf = (
    field: keyof CreditasModel,
    among: CreditasModel[],
    {
      placeholder,
      ...rest
    }: { name: (typeof CHAIN)[number]; label: string; placeholder: string; MMKVKey: AutofillKey },
  ): FieldOf<MultiRefiFormValues> => {
    const values = [...new Set(among.map((row) => row[field]))] as string[];
    return {
      _type: 'dropdown',
      options: [
        ...defaultDropDownItem(catalogue.isFetching ? 'Carregando...' : placeholder),
        ...values.map((value) => ({ label: value, value })),
      ],
      disabled: values.length === 0,
      required: true,
      validateMessage: 'Selecione uma opção',
      onValueChange: () => clear(...CHAIN.slice(CHAIN.indexOf(rest.name) + 1)),
      ...rest,
    };
  };

  const hasFailed = !catalogue.isFetching && (catalogue.isError || catalogue.data?.length === 0);
  const fields: RowOf<MultiRefiFormValues>[] = [
    loanVehicleRow,
    {
      _type: 'servedSelect',
      name: 'vehicle.brand',
      label: 'Qual é a marca?',
      placeholder: 'Escolha uma marca',
      searchLabel: 'Pesquise a marca',
      searchPlaceholder: 'Ex: Ford',
      from: path`/refi-service/v1/refi/creditas/brands?year=${year}&brand=${ourBrand}`,
      within: 'brands',
      required: true,
      validateMessage: 'Por favor, selecione uma marca',
      onValueChange: () => clear(...CHAIN),
      MMKVKey: MMKVAutoFillKeys.vehicleBrandDropdown,
      below: hasFailed && <OptionsFailed retry={() => void catalogue.refetch()} />,
    },
    choiceOf('model', rows, {
      name: 'vehicle.creditas.model',
      label: 'Qual é o modelo do veículo?',
      placeholder: 'Escolha um modelo',
      MMKVKey: MMKVAutoFillKeys.vehicleModelDropdown,
    }),
    choiceOf('modelVersion', ofModel, {
      name: 'vehicle.version',
      label: 'Qual é a versão do modelo?',
      placeholder: 'Escolha a versão do modelo',
      MMKVKey: MMKVAutoFillKeys.vehicleModelVersionDropdown,
    }),
    choiceOf('fuelType', ofVersion, {
      name: 'vehicle.creditas.fuelType',
      label: 'Qual é o combustível?',
      placeholder: 'Escolha o tipo de combustível',
      MMKVKey: MMKVAutoFillKeys.vehicleFuelTypeDropdown,
    }),
    choiceOf('accessoryPackage', ofVersion, {
      name: 'vehicle.creditas.accessoryPackage',
      label: 'Qual o pacote de acessórios?',
      placeholder: 'Escolha o pacote de acessórios',
      MMKVKey: MMKVAutoFillKeys.vehicleAccessoriesPackagesDropdown,
    }),
    ownerField,
  ];

  /** Some values aren't asked for. They follow from the choices. */
  const complete = () => {
    const { fuelType, accessoryPackage } = getValues('vehicle.creditas') ?? {};
    const chosen = ofVersion.find((row) => row.fuelType === fuelType && row.accessoryPackage === accessoryPackage);
    setValue('vehicle.creditas.numberOfDoors', chosen?.numberOfDoors);
    setValue('vehicle.fipeCode', undefined);
  };

  return { fields, complete };
};

/** Each of these fields depends on the fields before it. The first one depends on the brand. */
const CHAIN = [
  'vehicle.creditas.model',
  'vehicle.version',
  'vehicle.creditas.fuelType',
  'vehicle.creditas.accessoryPackage',
] as const;
