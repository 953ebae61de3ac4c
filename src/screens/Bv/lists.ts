import { path } from '@/platform/http';

import type { BvFormValues } from './bvForm';

export const PARTNER = '/refi-service/v2/partner/bv';

/** The addresses of BV's lists of options. */
export const BV_LISTS = {
  fuels: `${PARTNER}/fuel-types`,
  professions: `${PARTNER}/professions`,
  professionalTypes: `${PARTNER}/professional-types`,
  maritalStatus: `${PARTNER}/marital-status`,
  nationalities: `${PARTNER}/nationality`,
  states: `${PARTNER}/federal-unit`,
  banks: `${PARTNER}/banking-institutions`,
};

export const citiesOf = (state: string) => `${BV_LISTS.states}${path`/${state}/cities`}`;

type Vehicle = Partial<BvFormValues['vehicle']>;

/** The address of a list that depends on the vehicle's data. Undefined until all these data are known. */
const listFor =
  (list: string, ...needed: (keyof Vehicle)[]) =>
  (vehicle: Vehicle) =>
    needed.every((name) => vehicle[name])
      ? `${PARTNER}/vehicles/${list}?${needed.map((name) => path`${name}=${vehicle[name]}`).join('&')}`
      : undefined;

export const brandsFor = listFor('brands', 'modelYear', 'state');
export const modelsFor = listFor('models-types', 'brand', 'modelYear', 'state');
export const versionsFor = listFor('versions', 'brand', 'model', 'modelYear', 'state', 'type');
