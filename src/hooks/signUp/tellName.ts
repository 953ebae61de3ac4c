import {
  setUserNameBraze,
  setUserProperties,
  setUserPropertiesBraze,
  setUxcamUserProperties,
} from '@/analytics/analytics';
import { capitalize, getFirstName } from '@/utils/names';

/** Each service stores the name in its own form. */
export const tellName = (name: string) => {
  setUserProperties({ NOME: name });
  setUserNameBraze(getFirstName(name));
  setUserPropertiesBraze('NOME', capitalize(name));
  setUxcamUserProperties('NOME', name);
};
