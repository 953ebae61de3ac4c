import { device } from './device';
import { randomUUID } from './randomId';

export type AnalyticsRecord = {
  event?: string;
  properties?: Record<string, unknown>;
  userProperties?: Record<string, unknown>;
  userId?: string;
  deviceId?: string;
  time?: Date;
};

/** The event name for data about a person without an event. */
const IDENTIFY = '$identify';

/** A record in the form that the maker's HTTP service expects. Its id makes it count once, however often it arrives. */
export const toAmplitudeEvent = (record: AnalyticsRecord) => ({
  insert_id: randomUUID(),
  event_type: record.event ?? IDENTIFY,
  time: (record.time ?? new Date()).getTime(),
  user_id: record.userId,
  device_id: record.deviceId,
  event_properties: record.properties,
  user_properties: record.userProperties && { $set: record.userProperties },
  app_version: device.appVersion,
  platform: device.platform,
  os_name: device.systemName,
  os_version: device.systemVersion,
  device_model: device.model,
  language: device.language,
});
