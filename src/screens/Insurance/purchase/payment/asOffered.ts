import type { MultiInsuranceFormValues } from '../../form';

/**
 * What is bought: the offer as it was made, whatever the person has answered since for another one, with what is only asked
 * once it is chosen.
 */
export const asOffered = (values: MultiInsuranceFormValues): MultiInsuranceFormValues => {
  const { data, context } = values;
  if (!context.offeredFor) return values;
  const { email, address } = data.user;
  const { user, currentInsurance, ...rest } = context.offeredFor;
  const { policyCode = currentInsurance?.policyCode, CICode } = data.currentInsurance ?? {};
  return {
    ...values,
    data: {
      ...rest,
      user: { ...user, email, address },
      currentInsurance: currentInsurance && { ...currentInsurance, policyCode, CICode },
    },
  };
};
