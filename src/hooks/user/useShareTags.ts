import { useEffect } from 'react';

import { setUserProperties, setUxcamUserProperties } from '@/analytics/analytics';
import { getAllUserFeatureAndControlTags } from '@/config/featureTags';

/** Tells the analytics services the person's experiments. */
export const useShareTags = () => {
  useEffect(() => shareTags(), []);
};

/** Adds the tags of the person's record to those that the app finds. */
export const shareTags = (ownFeatureTags?: string[]) => {
  const { featureTags, controlTags } = getAllUserFeatureAndControlTags(ownFeatureTags);
  setUserProperties({ FEATURE_TAGS: featureTags, CONTROL_TAGS: controlTags });
  setUxcamUserProperties('FEATURE_TAGS', JSON.stringify(featureTags));
  setUxcamUserProperties('CONTROL_TAGS', JSON.stringify(controlTags));
};
