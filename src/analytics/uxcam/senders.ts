import { sessionRecording } from '@/platform/analyticsServices';

import { type FreeName, nameOf, type Properties, withNames } from '../names';
import { uxcamEvents, uxcamEventsProperties, uxcamUserProperties } from './catalogue';
import { uxcamScreenName } from './screenNames';

export const uxcamSenders = {
  sendUxcamEvent: (
    time: Date,
    event: keyof typeof uxcamEvents,
    properties?: Properties<keyof typeof uxcamEventsProperties>,
    /** Added to the name, to tell such events apart. */
    detail?: string,
  ) => {
    const name = detail ? `${uxcamEvents[event]} - ${detail}` : uxcamEvents[event];
    sessionRecording.logEvent(name, withNames(uxcamEventsProperties, properties), time);
  },

  setUxcamUserId: (_time: Date, id: string) => {
    if (id) sessionRecording.setUserId(id);
  },

  /** The recordings keep a property until it gets another value. `false`, 0 and an empty text don't count as values. */
  setUxcamUserProperties: (_time: Date, name: keyof typeof uxcamUserProperties | FreeName, value: unknown) => {
    if (value) sessionRecording.setUserProperties({ [nameOf(uxcamUserProperties, name)]: value });
  },

  /** Tells the recordings which route is on the screen. */
  tagUxcamScreen: (time: Date, route: string) => sessionRecording.tagScreen(nameOf(uxcamScreenName, route), time),
};
