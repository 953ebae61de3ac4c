/** The push service: messages on the topics to which this device subscribed. */
export { type PushMessage, pushStream as pushMessaging } from './pushStream';
