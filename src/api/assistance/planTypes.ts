/** The two levels of coverage, with the service's names. */
export const PlanTypeEnum = { SOON_100KM: 'SOON 100KM', SOON_300KM: 'SOON 300KM' } as const;

/** The coverage level of a plan in the configuration: `PLAN300KM_6M` has 300 km. */
export const navigationParamToPlanTypeEnum = (planKey: string) =>
  planKey.startsWith('PLAN300KM') ? PlanTypeEnum.SOON_300KM : PlanTypeEnum.SOON_100KM;

/** The configuration's key for a plan name of the service. Unknown names have none. */
export const matchPlanTypeWithApiResponse = (planType = '') => {
  const [, distance, months = ''] = /^SOON (100|300)KM( (?:3|6|12)M)?$/.exec(planType) ?? [];
  return distance && `PLAN${distance}KM${months.replace(' ', '_')}`;
};
