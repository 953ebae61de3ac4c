import { tarvioEvents } from './tarvioEvents';

/** The few events that always go straight to our own event service, whatever the events map says. */
const tarvioEventNames = {
  VISUALIZOU_A_HOME: 'Visualizou a home',
  VISUALIZOU_A_HOME_SIGNUP: 'Visualizou a home pela primeira vez - Signup',
  REMOTE_CONFIG_FETCH_AND_ACTIVATE: 'remote_config_fetch_and_activate',
};

export const tarvioSenders = {
  logTarvioEvent: (time: Date, event: keyof typeof tarvioEventNames) =>
    tarvioEvents.logEvent(tarvioEventNames[event], null, time),

  setTarvioUser: (_time: Date, user: { id?: string | null; phone?: string }) => tarvioEvents.setUser(user),
};
