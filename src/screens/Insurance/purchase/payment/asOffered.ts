import type { MultiInsuranceFormValues } from '../../form';

/**
 * The data for the purchase. They are the answers on which the offer is based, even if the person has changed them since.
 * Some data are only asked after the choice of a plan, so these come from the current answers.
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
