/*
 * Builds the addresses from which the proposal's select fields load their options.
 */
import { path } from '@/platform/http';

/** The addresses of SIM's lists of options. */
const PARTNER = '/refi-service/v1/partner/sim';

export const SIM_LISTS = {
  maritalStatus: `${PARTNER}/marital-status`,
  professions: `${PARTNER}/professions`,
  states: `${PARTNER}/federal-unit`,
  banks: `${PARTNER}/banking-institutions`,
};

/**
 * For 'AL' this gives '/refi-service/v1/partner/sim/federal-unit/AL/cities'.
 */
export const citiesOf = (state: string) => `${SIM_LISTS.states}${path`/${state}/cities`}`;
