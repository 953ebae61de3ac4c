import { createStack } from '@/design-system/createStack';
import type { AssistServiceStackParams } from '@/navigation/routes';

import { AssistPlanChoiceScreen } from './AssistPlanChoiceScreen';
import { AssistPropositionScreen } from './AssistPropositionScreen';

const Stack = createStack<AssistServiceStackParams>();

/** The sale of the 24-hour assistance: what it is, and its plans. */
export const AssistServiceStackScreen = () => (
  <Stack.Navigator screenOptions={{ headerShown: false, contentStyle: { backgroundColor: 'white' } }}>
    <Stack.Screen name="NewAssistPropositionScreen" component={AssistPropositionScreen} />
    <Stack.Screen name="AssistPlanChoiceScreen" component={AssistPlanChoiceScreen} />
  </Stack.Navigator>
);
