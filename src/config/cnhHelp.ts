import { remoteState } from './remoteState';
import { getRemoteConfigByKey } from './remoteValues';

/** Whether the help buttons of the driver's licence show; null until it has been read. */
export const getConditionalConfig = () => remoteState.cnhHelp;

/** Reads the switch until it is on; from then on it stays so. */
export const getCnhConditionalRemoteConfig = async () => {
  remoteState.cnhHelp ||= getRemoteConfigByKey<boolean | null>('cnh_button_enabled', 'boolean', null);
};
