import { setEventProvidersProperty, setUxcamUserProperties } from '@/analytics/analytics';
import { getToken } from '@/api/auth/token';
import { userClient } from '@/api/user/userClient';
import { getAllUserFeatureAndControlTags } from '@/config/featureTags';

/** Says which experiments this person takes part in. */
export const sendTags = async () => {
  const tags = getAllUserFeatureAndControlTags();
  for (const tell of [setEventProvidersProperty, setUxcamUserProperties]) {
    tell('FEATURE_TAGS', JSON.stringify(tags.featureTags));
    tell('CONTROL_TAGS', JSON.stringify(tags.controlTags));
  }
  // The back end keeps them with the person. The start goes on before it answers.
  if (await getToken()) void userClient.saveUserFeatureAndControlTags(tags, { useCase: 'INITIAL_SCREEN' });
};
