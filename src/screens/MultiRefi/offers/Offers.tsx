import { use, useEffect, useRef } from 'react';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { sendUxcamEvent } from '@/analytics/analytics';
import { multiRefiEvents } from '@/analytics/funnels/multiRefi';
import type { Partner } from '@/api/loans/refi';
import type { SimulationEntity, SimulationOutput } from '@/api/loans/simulation';
import { FormMemory } from '@/components/forms/FormMemory';
import { lenderNames } from '@/components/loans/loanFigures';
import { Box, colors, Icons, Row, SubpageHeader, Typography } from '@/design-system';
import { MMKVAccessInterface } from '@/platform/autofill/autofill';
import { MMKVAutoFillKeys } from '@/platform/autofill/keys';

import { useMultiRefiForm } from '../form';
import { isLendable } from '../loanAmountField';
import { useFirstQuestion, useMultiRefiNavigation } from '../routes';
import { canBeTaken, OfertasEncontradas } from './OfertasEncontradas';
import { Parcelas } from './Parcelas';
import { Simulacao } from './Simulacao';

type OffersProps = { simulation: SimulationEntity; recalculate: (amount: number) => void };

/** The amount, the terms, and each lender's offers for them. */
export const Offers = ({ simulation, recalculate }: OffersProps) => {
  const { top, bottom } = useSafeAreaInsets();
  const navigation = useMultiRefiNavigation();
  const firstQuestion = useFirstQuestion();
  const { getValues } = useMultiRefiForm();
  const { takeOver } = use(FormMemory);
  const { simulationPayload, simulationResponse } = simulation;
  const { offers, maxLoanAmount, partnersAvailable, initialTab } = simulationResponse!;
  const amount = simulationResponse!.loanAmount ?? simulationPayload.intendedCredit ?? maxLoanAmount;

  /**
   * The amount of the last request. If the person leaves the field by pressing an offer, there must be only one request.
   */
  const asked = useRef(amount);

  // The form gets the answers on which the offers are based. The proposal and the questions use them.
  useEffect(() => {
    asked.current = amount;
    const { user, vehicle, reason } = simulationPayload;
    // The chosen term stays for another amount too, and when the person comes back.
    const terms = termsOf(offers);
    const chosen = getValues('loanTerm') ?? MMKVAccessInterface.get(MMKVAutoFillKeys.howManyInstallments);
    const term = [chosen, initialTab].map(String).find((wanted) => terms.includes(wanted)) ?? terms[0];
    takeOver({ user, vehicle, reason, intendedCredit: amount, loanTerm: term ? Number(term) : undefined });
  }, [simulationPayload, amount, offers, initialTab, getValues, takeOver]);

  const lenders = partnersAvailable.join(' ');
  useEffect(() => {
    const shown = lenders.split(' ');
    const all = Object.keys(lenderNames) as Partner[];
    multiRefiEvents.visualizouTelaDeCalculadora(shown, all);
    for (const name of all) {
      if (shown.includes(name)) sendUxcamEvent(`EMPRESTIMO_VISUALIZOU_TELA_DE_CALCULADORA_${name}`);
    }
  }, [lenders]);

  const changeAnswers = () => {
    const hasStart = navigation.getState().routes.some(({ name }) => name === 'MultiRefiValueProposition');
    navigation.reset(
      hasStart
        ? { index: 1, routes: [{ name: 'MultiRefiValueProposition' }, { name: firstQuestion }] }
        : { index: 0, routes: [{ name: firstQuestion }] },
    );
  };

  /**
   * Whether the person has typed another amount than the offers are for. If that amount can be lent, it asks for new
   * offers.
   */
  const askAnew = () => {
    const typed = getValues('intendedCredit') ?? 0;
    if (typed === amount) return false;
    if (typed !== asked.current && isLendable(typed, maxLoanAmount)) {
      asked.current = typed;
      recalculate(typed);
    }
    return true;
  };

  const loanTerms = termsOf(offers);
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{ paddingTop: top, paddingBottom: bottom }}>
      <SubpageHeader
        title=""
        leftIcon="Fechar"
        rightIconText="Alterar dados"
        onRightIconPress={changeAnswers}
        ml="0px"
      />
      <Box px="24px" pb="24px" style={{ gap: 24 }}>
        <Simulacao maxLoanAmount={maxLoanAmount} onLeave={askAnew} />
        {loanTerms.length > 0 ? (
          <>
            <Parcelas loanTerms={loanTerms} />
            <OfertasEncontradas simulation={simulation} askAnew={askAnew} />
            <MelhoresOfertas />
          </>
        ) : (
          <NoOffers />
        )}
      </Box>
    </ScrollView>
  );
};

/** The terms with at least one usable offer, the shortest first. */
const termsOf = (offers: SimulationOutput['offers']) =>
  Object.keys(offers).filter((term) => offers[term]!.some(canBeTaken));

/** There are no offers for this amount. There may be some for another one. */
const NoOffers = () => (
  <Box role="status" style={{ gap: 8 }}>
    <Typography type="subtitle2" role="heading">
      Ainda não encontramos nenhuma oferta para você
    </Typography>
    <Typography>Tente com outro valor ou altere seus dados.</Typography>
  </Box>
);

const MelhoresOfertas = () => (
  <Row alignItems="center" style={{ gap: 16 }}>
    <Icons icon="Go" fill={colors.neutral_dark} />
    <Typography type="caption" color="neutral_dark" flex={1}>
      O Vuziz Udo do Tarvio selecionou as melhores ofertas para você!
    </Typography>
  </Row>
);
