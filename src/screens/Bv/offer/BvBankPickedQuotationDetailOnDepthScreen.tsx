import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { QuotationDetails } from '@/components/loans/QuotationDetails';
import { Box, Button } from '@/design-system';

import { useBvParams } from '../routes';

/** All amounts and rates of an offer. The previous screen sets the button's text and action. */
export const BvBankPickedQuotationDetailOnDepthScreen = () => {
  const { proposalDetails, callToActionLabel, callToActionFn } =
    useBvParams<'BvBankPickedQuotationDetailOnDepthScreen'>();
  return (
    <ServicesLayout headerTitle="Detalhes da proposta">
      {proposalDetails && <QuotationDetails partner="BV" details={proposalDetails} />}
      {callToActionLabel && callToActionFn ? (
        <Box mt="24px">
          <Button outlined text={callToActionLabel} onPress={callToActionFn} />
        </Box>
      ) : null}
    </ServicesLayout>
  );
};
