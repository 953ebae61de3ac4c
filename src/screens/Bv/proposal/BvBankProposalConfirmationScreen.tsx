import { useState } from 'react';

import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { Loader } from '@/components/loaders/Loader';
import { ProposalFailed } from '@/components/loans/ProposalFailed';
import { ProposalNotConfirmed } from '@/components/loans/ProposalNotConfirmed';
import { Box, CheckBox, Row, Typography } from '@/design-system';

import { proposalOf, useBvForm } from '../bvForm';
import { CardBanner } from '../quotation/CardBanner';
import { useBvNavigation } from '../routes';
import { AddressCard, BankCard, CardBannerPersonalInfo, CardLoanBvInformation } from './summaries';
import { useSendBvProposal } from './useSendBvProposal';

/** A last check of the data before they are sent. */
export const BvBankProposalConfirmationScreen = () => {
  const navigation = useBvNavigation();
  const { getValues } = useBvForm();
  const [answers] = useState(() => getValues());
  const [hasAgreed, setAgreed] = useState(true);
  const { state, error, send } = useSendBvProposal();
  const { proposalDetails, user, bank } = answers;

  const confirm = () => void send(proposalOf(answers));

  /** The button on the details screen also sends the proposal from this screen, because the result is shown here. */
  const showDetails = () =>
    navigation.navigate('BvBankPickedQuotationDetailOnDepthScreen', {
      proposalDetails,
      ...(hasAgreed && {
        callToActionLabel: 'Escolher proposta',
        callToActionFn: () => {
          navigation.popTo('BvBankProposalConfirmationScreen');
          confirm();
        },
      }),
    });

  if (state === 'held') return <ProposalNotConfirmed lender="O Banco BV" error={error} />;
  return (
    <ServicesLayout
      title="Confirme as informações"
      buttonTitle="Confirmar"
      isButtonDisabled={!hasAgreed || state === 'sending'}
      onPressFixedButton={confirm}
      showsEnd={state === 'failed'}
    >
      <Box style={{ gap: 16 }}>
        <CardLoanBvInformation details={proposalDetails} onShowDetails={showDetails} />
        <CardBanner />
        <CardBannerPersonalInfo user={user} />
        <AddressCard address={user.address} />
        <BankCard bank={bank} />
        <Row alignItems="center" style={{ gap: 16 }}>
          <CheckBox aria-label={CONSENT} isChecked={hasAgreed} onPress={() => setAgreed(!hasAgreed)} />
          <Typography aria-hidden type="body2" flex={1}>
            {CONSENT}
          </Typography>
        </Row>
        {state === 'failed' && <ProposalFailed error={error} />}
      </Box>
      <Loader visible={state === 'sending'} />
    </ServicesLayout>
  );
};

const CONSENT = 'Aceito receber comunicação via WhatsApp';
