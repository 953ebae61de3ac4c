import { useEffect } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import {
  amplitudeCreditasClicouVerPropostaCompletaFullDialog,
  amplitudeCreditasVisualizouFullDialogPropostaAprovada,
} from '@/analytics/funnels/creditas';
import type { CreditasLoan } from '@/api/loans/creditasClient';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { ParcelasETotalAPagar, ValorAReceberWithIcon } from '@/components/loans/loanFigures';
import { ProposalScreen } from '@/components/loans/ProposalScreen';
import { RemotePicture } from '@/components/media/RemotePicture';
import { Box, Button, Card, Row, Separator, SubpageHeader, Typography } from '@/design-system';
import { useHasLittleRoom } from '@/design-system/useAppWidth';
import { useGoBack } from '@/design-system/useGoBack';

import { useCreditasNavigation } from '../routes';
import { approvedQuotation } from '../sharing/quotation';
import { TextLineCompartilhamentoCreditasAprovacao } from '../sharing/shareLines';

const HEADER = 'Tarvio Empréstimos';
const GREEN = '#BEF5DC';

export const CreditasFullDialogEmprestimoAprovado = () => {
  useEffect(() => amplitudeCreditasVisualizouFullDialogPropostaAprovada(), []);
  return <ProposalScreen partner="CREDITAS" headerTitle={HEADER} Content={Approved} />;
};

/** A full-screen message about the approved loan. */
const Approved = ({ proposal }: { proposal: CreditasLoan }) => {
  const navigation = useCreditasNavigation();
  const goBack = useGoBack();
  const quotation = approvedQuotation(proposal);

  const showAll = () => {
    amplitudeCreditasClicouVerPropostaCompletaFullDialog();
    navigation.navigate('RefiLoanApprovedScreen');
  };

  return (
    <ServicesLayout
      disableSubpageHeader
      insetTop={useSafeAreaInsets().top}
      insetTopColor={GREEN}
      fixedBackgroundColor={GREEN}
      fixedBottomExtraComponent={
        <Box px="24px" pt="16px" style={{ gap: 8 }}>
          <Button contained type="tertiary" text="Ver a proposta completa " onPress={showAll} />
          <Button type="tertiary" text="Valeu, Tarvio!" onPress={goBack} />
        </Box>
      }
    >
      <SubpageHeader title={HEADER} bg={GREEN} ml="-24px" />
      <Box pb="16px" style={{ gap: 24 }}>
        <Row alignItems="center" justifyContent="space-between" style={{ gap: 16 }}>
          <Typography type="h2" role="heading" flex={1}>
            Seu empréstimo foi aprovado!
          </Typography>
          {!useHasLittleRoom() && <RemotePicture path="img/fallback.png" width={120} height={120} />}
        </Row>
        {quotation && (
          <>
            <Typography weight={700}>Proposta aprovada</Typography>
            <Card y="16px">
              <ValorAReceberWithIcon partner="CREDITAS" amount={quotation.loanAmount} />
              <Separator />
              <ParcelasETotalAPagar {...quotation} />
            </Card>
            <Card>
              <TextLineCompartilhamentoCreditasAprovacao quotationItem={quotation} screen="FullDialog" />
            </Card>
          </>
        )}
      </Box>
    </ServicesLayout>
  );
};
