/*
 * Shows the chosen offer, the vehicle, the borrower and the postal code for a last look, and sends
 * the proposal when the fixed button is pressed. `proposalOf` builds the data once at mounting,
 * and the summaries and the request read that one copy. The WhatsApp consent can still change
 * here, so it has its own state and is merged in at sending. The state from
 * `useSendCreditasProposal` then decides what shows: the form, the form with a loader or an error,
 * or a notice in its place.
 */
import { useEffect, useState } from 'react';

import { sendEvent, sendEventBraze, sendEventFirebase } from '@/analytics/analytics';
import type { CreditasProposalData } from '@/api/loans/creditasClient';
import type { LoanOffer } from '@/api/loans/simulation';
import { formatLicensePlate } from '@/api/vehicle/vehicleFormat';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { Loader } from '@/components/loaders/Loader';
import { Figure, LoanTotals, TaxaDeJuros } from '@/components/loans/loanFigures';
import { rateInPercent } from '@/components/loans/OfferCard';
import { ProposalFailed } from '@/components/loans/ProposalFailed';
import { ProposalNotConfirmed } from '@/components/loans/ProposalNotConfirmed';
import { SummaryCard } from '@/components/loans/SummaryCard';
import { Box, Card, CheckBox, Icons, Row, Separator, Typography } from '@/design-system';
import { TextRow } from '@/design-system/TextRow';
import { useViaCep } from '@/hooks/postalCode/useViaCep';
import { useServedLabel } from '@/hooks/query/useServedOptions';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import { formatCpf } from '@/utils/documents';
import { typeDecoder } from '@/utils/masks/typeDecoder';
import { numberToReal } from '@/utils/money';

import { useMultiRefiForm } from '../form';
import { PROFESSIONAL_STATUSES } from '../questions/fields';
import { OfPickedOffer } from './OfPickedOffer';
import { proposalOf } from './proposal';
import { mapTimeOfEmployment } from './timeOfEmployment';
import { useSendCreditasProposal } from './useSendCreditasProposal';

/**
 * `OfPickedOffer` mounts the content only with an offer and a vehicle brand in the form.
 * `proposalOf` relies on that when it treats the form as fully answered.
 */
export const CreditasLoanResultScreenCopy = () => <OfPickedOffer Content={Confirmation} />;

/** A last check of the data. Exactly the data on the screen are sent, even if others change meanwhile. */
const Confirmation = ({ offer }: { offer: LoanOffer }) => {
  const { getValues } = useMultiRefiForm();
  const vehicle = useVehicle().data;
  // The initialiser runs at the first render only, so later edits of the form or a reloaded
  // vehicle don't reach `data`. `proposalOf` destructures the vehicle right there, so its record
  // has to be present by then.
  const [{ data, extraInfos }] = useState(() => proposalOf(getValues(), offer, vehicle));
  // `proposalOf` sets this to true, so the box starts ticked and a press opts out.
  const [whatsApp, setWhatsApp] = useState(data.borrower.optIns.whatsApp);
  const { state, error, sendProposal } = useSendCreditasProposal();
  // The empty dependency list sends both view events once per mount, not again when the box or the
  // sending state changes.
  useEffect(() => {
    sendEvent('VISUALIZOU_A_TELA_CONFIRMACAO_DAS_INFORMACOES', { PARCEIRO: 'Creditas' });
    sendEventFirebase('app_creditas_screenView', { screen: 'infoConfirmation' });
  }, []);

  const send = () => {
    const { loanTerm, loanAmount, installmentAmount } = offer;
    // This goes out at each press, another try after a failure included, before the outcome is
    // known. The total is term times instalment: 48 instalments of 999 give "47952".
    sendEventBraze('CLICOU_NO_BOTAO_DE_ENVIO_DE_PROPOSTA_CREDITAS', {
      NUMERO_DE_PARCELAS: String(loanTerm),
      VALOR_DA_SIMULACAO: String(loanAmount),
      VALOR_DA_PARCELA: String(installmentAmount),
      TOTAL_A_PAGAR: String(loanTerm * installmentAmount),
    });
    // The spreads build a new object and leave `data` as it was, ready for another try. The
    // outcome comes back through `state` and `error`, so the promise is dropped.
    void sendProposal({ data: { ...data, borrower: { ...data.borrower, optIns: { whatsApp } } }, extraInfos });
  };

  // This return has to stay below the hooks: the state can become 'held' between two renders, and
  // React needs the same hooks in each.
  if (state === 'held') return <ProposalNotConfirmed lender="A Creditas" error={error} />;
  return (
    <ServicesLayout
      headerTitle="Envio para análise"
      title="Confirme as informações"
      isButtonDisabled={state === 'sending'}
      onPressFixedButton={send}
      showsEnd={state === 'failed'}
    >
      <Box style={{ gap: 24 }}>
        <OfferSummary offer={offer} />
        <VehicleSummary {...data} />
        <BorrowerSummary {...data} />
        <AddressSummary postalCode={data.borrower.postalCode} />
        <Row alignItems="center" style={{ gap: 8 }}>
          <CheckBox
            aria-label="Receber comunicação por WhatsApp."
            isChecked={whatsApp}
            onPress={() => setWhatsApp(!whatsApp)}
          />
          <Typography aria-hidden flex={1}>
            Receber comunicação por WhatsApp.
          </Typography>
        </Row>
        {state === 'failed' && <ProposalFailed error={error} />}
      </Box>
      <Loader visible={state === 'sending'} />
    </ServicesLayout>
  );
};

const OfferSummary = ({ offer }: { offer: LoanOffer }) => {
  const { loanTerm, installmentAmount, loanAmount } = offer;
  return (
    <Card y="16px">
      <TextRow justifyContent="space-between">
        <Box>
          <Figure label="Parcelas" text={`${loanTerm}x de ${numberToReal(installmentAmount)}`} isStrong />
          <TaxaDeJuros monthlyInterestRate={rateInPercent('CREDITAS', offer)} />
        </Box>
        <Icons icon="CreditasLogo" width={80} height={16} />
      </TextRow>
      <LoanTotals label="Valor do empréstimo" {...{ loanAmount, loanTerm, installmentAmount }} />
    </Card>
  );
};

/**
 * `proposalOf` fills `modelVersion` itself, while `model` can only come from the special answers
 * in `vehicle.creditas`. Without those the title is the version alone.
 */
const VehicleSummary = ({ collateral }: CreditasProposalData) => {
  const { model, modelVersion, licensePlate, borrowerVehicleOwner } = collateral;
  return (
    <SummaryCard
      icon="Automovel"
      title={model ? `${model} ${modelVersion}` : modelVersion}
      lines={[formatLicensePlate(licensePlate)]}
    >
      <Separator />
      <Figure label="Relação com o proprietário" text={OWNERS[borrowerVehicleOwner] ?? 'Outros'} />
    </SummaryCard>
  );
};

/**
 * Any other code shows as "Outros". The label is for display only; the code itself is what gets
 * sent.
 */
const OWNERS: Record<string, string | undefined> = { proprio: 'Sou eu', conjuge: 'Cônjuge' };

/**
 * Unanswered questions leave no row. `jobTitle` is an empty string for people who aren't asked,
 * and the ternary turns that into `null` instead of passing bare text to a native view.
 */
const BorrowerSummary = ({ borrower }: CreditasProposalData) => {
  const { fullName, cpf, professionalStatus, timeOfEmployment, jobTitle, monthlyIncome } = borrower;
  const status = useServedLabel({ from: PROFESSIONAL_STATUSES }, professionalStatus);
  return (
    <SummaryCard icon="Pessoa" title={fullName} lines={[`CPF ${formatCpf(cpf)}`]}>
      <Separator />
      {status ? <Figure label="Situação profissional" text={status} /> : null}
      {timeOfEmployment ? (
        <Figure label="Há quanto tempo trabalha" text={mapTimeOfEmployment[timeOfEmployment] ?? '-'} />
      ) : null}
      {jobTitle ? <Figure label="Profissão" text={jobTitle} /> : null}
      <Figure label="Renda mensal" text={numberToReal(monthlyIncome)} />
    </SummaryCard>
  );
};

/** Only the postal code is sent. If its address can't be loaded, the card shows the code alone. */
const AddressSummary = ({ postalCode }: { postalCode: string }) => {
  const { data, isLoading } = useViaCep(postalCode);
  const { bairro, localidade, uf } = data?.data ?? {};
  // `uf` is used only where there is a town, so a missing address never gives "undefined /
  // undefined". "São Paulo" and "SP" give "São Paulo / SP".
  const city = localidade && `${localidade} / ${uf}`;
  // While the address is loading, its lines keep their height.
  const byDefault = isLoading ? '\u00A0' : undefined;
  // `||` also replaces an empty string, which `??` would keep; the district can be empty where one
  // postal code covers a whole town.
  return (
    <SummaryCard
      icon="Home"
      title={bairro || byDefault}
      lines={[city || byDefault, `CEP ${typeDecoder('zip-code').input(postalCode)}`]}
    />
  );
};
