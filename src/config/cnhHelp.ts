import { remoteState } from './remoteState';
import { getRemoteConfigByKey } from './remoteValues';

/** Whether the driver's licence shows its help buttons. It is null until the value has been read. */
export const getConditionalConfig = () => remoteState.cnhHelp;

/** Reads the switch until it is on. After that it stays on. */
export const getCnhConditionalRemoteConfig = async () => {
  remoteState.cnhHelp ||= getRemoteConfigByKey<boolean | null>('cnh_button_enabled', 'boolean', null);
};
