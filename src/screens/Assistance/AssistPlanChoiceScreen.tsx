import { useNavigation } from '@react-navigation/native';

import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { TarvioButton } from '@/components/layout/TarvioButton';
import { type AssistPlan, getVehicleAssistConfig } from '@/config/vehicleAssist';
import { Box, Card, Typography } from '@/design-system';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { formatAmount } from '@/utils/money';

/** The levels of coverage. Each one opens its plan. */
export const AssistPlanChoiceScreen = () => {
  const navigation = useNavigation();
  const { PlanTypes, screens } = getVehicleAssistConfig(useTestABConfig());
  const texts = screens.AssistPropositionScreen;
  const plans: Record<string, AssistPlan | undefined> = PlanTypes;
  return (
    <ServicesLayout headerTitle="Guincho e Assistência" title={texts.pickTheIdealPlan}>
      <Box style={{ gap: 16 }}>
        {texts.cardInfoList.map(({ cardTitle, cardSubtitle, cardText, cardButtonText, planTypeKey }) => {
          const buttonText = withPrice(cardButtonText, plans[planTypeKey]);
          return (
            <Card key={planTypeKey} y="8px">
              <Typography type="subtitle2" role="heading">
                {cardTitle}
              </Typography>
              <Typography color="neutral_dark">{cardSubtitle}</Typography>
              <Typography>{cardText}</Typography>
              <TarvioButton
                fullwidth
                title={buttonText}
                aria-label={`${cardTitle}, ${buttonText}`}
                onPress={() => navigation.navigate('AssistPlansScreens', { PLAN_TYPE: planTypeKey })}
              />
            </Card>
          );
        })}
        <Typography type="subtitle2" role="heading" mt="16px">
          {texts.howDoesWorkOurPlans}
        </Typography>
        <Typography color="neutral_dark">{texts.howDoesWorkOurPlansExplanation}</Typography>
      </Box>
    </ServicesLayout>
  );
};

/** The text and the charged amount are configured separately. This puts the right amount into the text. */
const withPrice = (text: string, plan?: AssistPlan) =>
  plan ? text.replace(/R\$\s?[\d.,]*\d/, () => formatAmount(plan.priceInCents)) : text;
