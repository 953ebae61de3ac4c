import { createStack } from '@/design-system/createStack';
import type { AssistServiceStackParams } from '@/navigation/routes';

import { AssistPlanChoiceScreen } from './AssistPlanChoiceScreen';
import { AssistPropositionScreen } from './AssistPropositionScreen';

const Stack = createStack<AssistServiceStackParams>();

/** The screens that sell the 24-hour assistance: an introduction and the plans. */
export const AssistServiceStackScreen = () => (
  <Stack.Navigator screenOptions={{ headerShown: false, contentStyle: { backgroundColor: 'white' } }}>
    <Stack.Screen name="NewAssistPropositionScreen" component={AssistPropositionScreen} />
    <Stack.Screen name="AssistPlanChoiceScreen" component={AssistPlanChoiceScreen} />
  </Stack.Navigator>
);
