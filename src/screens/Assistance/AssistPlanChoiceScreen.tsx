import { useNavigation } from '@react-navigation/native';

import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { TarvioButton } from '@/components/layout/TarvioButton';
import { getVehicleAssistConfig } from '@/config/vehicleAssist';
import { Box, Card, Typography } from '@/design-system';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';

/** The levels of coverage, each with the way to its plan. */
export const AssistPlanChoiceScreen = () => {
  const navigation = useNavigation();
  const texts = getVehicleAssistConfig(useTestABConfig()).screens.AssistPropositionScreen;
  return (
    <ServicesLayout headerTitle="Guincho e Assistência" title={texts.pickTheIdealPlan}>
      <Box style={{ gap: 16 }}>
        {texts.cardInfoList.map(({ cardTitle, cardSubtitle, cardText, cardButtonText, planTypeKey }) => (
          <Card key={planTypeKey} y="8px">
            <Typography type="subtitle2" role="heading">
              {cardTitle}
            </Typography>
            <Typography color="neutral_dark">{cardSubtitle}</Typography>
            <Typography>{cardText}</Typography>
            <TarvioButton
              fullwidth
              title={cardButtonText}
              aria-label={`${cardTitle}, ${cardButtonText}`}
              onPress={() => navigation.navigate('AssistPlansScreens', { PLAN_TYPE: planTypeKey })}
            />
          </Card>
        ))}
        <Typography type="subtitle2" role="heading" mt="16px">
          {texts.howDoesWorkOurPlans}
        </Typography>
        <Typography color="neutral_dark">{texts.howDoesWorkOurPlansExplanation}</Typography>
      </Box>
    </ServicesLayout>
  );
};
