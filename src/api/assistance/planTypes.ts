/** The two levels of coverage, as the service calls them. */
export const PlanTypeEnum = { SOON_100KM: 'SOON 100KM', SOON_300KM: 'SOON 300KM' } as const;

/** The level of a plan of the configuration: `PLAN300KM_6M` is one of 300 km. */
export const navigationParamToPlanTypeEnum = (planKey: string) =>
  planKey.startsWith('PLAN300KM') ? PlanTypeEnum.SOON_300KM : PlanTypeEnum.SOON_100KM;

/** The configuration's key of a plan that the service names. What it names otherwise has none. */
export const matchPlanTypeWithApiResponse = (planType = '') => {
  const [, distance, months = ''] = /^SOON (100|300)KM( (?:3|6|12)M)?$/.exec(planType) ?? [];
  return distance && `PLAN${distance}KM${months.replace(' ', '_')}`;
};
