/*
 * Builds the page on which the vehicle is described step by step: brand, model, type, version.
 * `useFields` reads the vehicle from the form on each render and derives the options from it, so
 * an answer changes the rows below it. The change handlers then clear the answers that no longer
 * fit. Fuel and ownership stand outside this chain and survive such changes.
 */
import { TryAgain } from '@/components/feedback/TryAgain';
import { FormStep } from '@/components/forms/FormStep';
import { OptionsFailed } from '@/components/forms/OptionsFailed';
import type { RowOf } from '@/components/forms/PaymentFormRenderer';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { BvBankMMKVKAutofillKeys } from '@/platform/autofill/keys';
import { defaultDropDownItem, type DropdownItem } from '@/utils/dropdownItem';

import { type BvFormValues, useBvForm } from '../bvForm';
import { brandsFor, BV_LISTS, versionsFor } from '../lists';
import { useBvNavigation } from '../routes';
import { CardBanner } from './CardBanner';
import { useBvModels } from './useBvModels';
import { useBvVehicle } from './useBvVehicle';

/** The vehicle's data from BV's own catalogue. Each choice opens the next one, and clears the choices after it. */
export const BvBankQuotationVehicleGeneralInformationScreen = () => {
  const navigation = useBvNavigation();
  // Only the failure of this query matters here. A successful `refetch` turns `isError` off, which
  // removes the heading.
  const { isError, isLoading, refetch } = useVehicle();
  return (
    <FormStep
      headerTitle="Simulação BV"
      step={2}
      totalSteps={4}
      title="Sobre o veículo que será usado como garantia"
      // BV's lists depend on the vehicle.
      heading={
        isError && (
          <TryAgain text="Não conseguimos carregar seu veículo." isTrying={isLoading} onPress={() => void refetch()} />
        )
      }
      fields={useFields()}
      onNext={() => navigation.navigate('BvBankQuotationLoanInformationScreen')}
    />
  );
};

/**
 * This calls hooks, so it must run on every render of the screen and never behind a condition.
 */
const useFields = (): RowOf<BvFormValues>[] => {
  const { setValue } = useBvForm();
  const vehicle = useBvVehicle();
  const { models, isFetching, hasFailed, refetch } = useBvModels(vehicle);
  // Types come nested in their model, so choosing a model needs no further request. With no model
  // chosen, or one that isn't in the list yet, this is empty and `optionsOf` disables the type.
  const types = models.find(({ model }) => model.value === vehicle.model)?.type ?? [];

  // Null counts as unanswered. These fields are required, so the button stays disabled until the
  // person has chosen again. The remembered answers on the device are emptied too.
  const drop = (...names: ('model' | 'type' | 'version')[]) => {
    for (const name of names) setValue(`vehicle.${name}`, null);
  };

  return [
    { _type: 'custom', name: 'vehicle.plate', Component: CardBanner, hidesModel: true },
    {
      _type: 'servedSelect',
      name: 'vehicle.brand',
      label: 'Qual é a marca?',
      placeholder: 'Escolha uma marca',
      searchLabel: 'Pesquise a marca',
      searchPlaceholder: 'Ex: Ford',
      from: brandsFor(vehicle),
      required: true,
      validateMessage: 'Por favor, selecione uma marca',
      // With TOYOTA, Hilux, Manual and its version chosen, a change to FORD leaves only the brand
      // of these four.
      onValueChange: () => drop('model', 'type', 'version'),
      MMKVKey: keys.brand,
    },
    {
      _type: 'dropdown',
      name: 'vehicle.model',
      label: 'Qual é o modelo?',
      ...optionsOf(
        models.map(({ model }) => model),
        isFetching ? 'Carregando...' : 'Escolha um modelo',
      ),
      required: true,
      validateMessage: 'Por favor, selecione um modelo',
      // Runs for a change of model. Picking the model that is already chosen keeps its type and
      // version.
      onValueChange: () => drop('type', 'version'),
      MMKVKey: keys.model,
      below: hasFailed && <OptionsFailed retry={() => void refetch()} />,
    },
    {
      _type: 'dropdown',
      name: 'vehicle.type',
      label: 'Qual é o tipo?',
      ...optionsOf(types, isFetching ? 'Carregando...' : 'Escolha um tipo'),
      required: true,
      validateMessage: 'Por favor, selecione um tipo',
      // A version belongs to one type: "Ka 1.0 Manual" can't stay once the type is "Automático".
      onValueChange: () => drop('version'),
      MMKVKey: keys.type,
    },
    {
      _type: 'servedSelect',
      isShort: true,
      name: 'vehicle.version',
      label: 'Qual é a versão?',
      placeholder: 'Escolha uma versão',
      from: versionsFor(vehicle),
      within: 'versions',
      required: true,
      validateMessage: 'Por favor, selecione uma versão',
      MMKVKey: keys.version,
    },
    {
      _type: 'servedSelect',
      isShort: true,
      name: 'vehicle.fuel',
      label: 'Qual é o combustível?',
      placeholder: 'Escolha um tipo de combustível',
      from: BV_LISTS.fuels,
      required: true,
      validateMessage: 'Selecione uma opção',
      MMKVKey: BvBankMMKVKAutofillKeys.proposalVehicleInformation.fuelType,
    },
    {
      _type: 'dropdown',
      name: 'vehicle.borrowerVehicleOwner',
      label: 'Esse veículo está no seu nome?',
      options: [
        ...defaultDropDownItem('Escolha uma opção'),
        { label: 'Sim', value: true },
        { label: 'Não', value: false },
      ],
      required: true,
      validateMessage: 'Por favor, selecione uma opção',
      MMKVKey: keys.borrowerVehicleOwner,
    },
  ];
};

/**
 * The fuel doesn't use this group: its key comes from `proposalVehicleInformation`.
 */
const keys = BvBankMMKVKAutofillKeys.quotationVehicle;

/** A choice without options is disabled. */
const optionsOf = (options: DropdownItem[], placeholder: string) => ({
  options: [...defaultDropDownItem(placeholder), ...options],
  disabled: options.length === 0,
});
