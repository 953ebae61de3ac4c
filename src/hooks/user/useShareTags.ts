import { useEffect } from 'react';

import { setUserProperties, setUxcamUserProperties } from '@/analytics/analytics';
import { getAllUserFeatureAndControlTags } from '@/config/featureTags';

/** Tells the analytics services which experiments this person takes part in. */
export const useShareTags = () => {
  useEffect(() => shareTags(), []);
};

/** The tags of the person's own record come on top of what the app finds. */
export const shareTags = (ownFeatureTags?: string[]) => {
  const { featureTags, controlTags } = getAllUserFeatureAndControlTags(ownFeatureTags);
  setUserProperties({ FEATURE_TAGS: featureTags, CONTROL_TAGS: controlTags });
  setUxcamUserProperties('FEATURE_TAGS', JSON.stringify(featureTags));
  setUxcamUserProperties('CONTROL_TAGS', JSON.stringify(controlTags));
};
