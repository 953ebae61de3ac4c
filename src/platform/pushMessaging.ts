/** The push service: messages on the topics that this device subscribed. */
export { type PushMessage, pushStream as pushMessaging } from './pushStream';
