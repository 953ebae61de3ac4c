import {
  setUserNameBraze,
  setUserProperties,
  setUserPropertiesBraze,
  setUxcamUserProperties,
} from '@/analytics/analytics';
import { capitalize, getFirstName } from '@/utils/names';

/** Every service keeps the name in a form of its own. */
export const tellName = (name: string) => {
  setUserProperties({ NOME: name });
  setUserNameBraze(getFirstName(name));
  setUserPropertiesBraze('NOME', capitalize(name));
  setUxcamUserProperties('NOME', name);
};
