/**
 * Names under which something is stored of the device or of this installation. It stays when the person signs out; all else
 * that is stored is about them, and goes. So whoever stores something that has to stay names it here, and here alone.
 */
export const deviceKeys = {
  /** When somebody was last asked to rate the app. */
  lastReview: 'LAST_REVIEW_REQUESTED',

  /** What has opened by itself here, and doesn't again. */
  loanApprovalShown: 'didAlreadyShowCreditasFullDialog',
  shownDocumentOrders: 'crlv.navigatedOrders',
  newInitiativesShown: 'should-show-tour-guide-novas-iniciativas',

  /** The word on motorcycles beside the insurance that is offered. */
  motorcycleAlertClosed: 'insurance.hasMotorcycle.showAlertCard',

  /** Under which push token the back end reaches this device, and which it has taken. */
  userDevice: 'USER_DEVICE',
  deviceToken: 'DEVICE_TOKEN',
  takenDeviceToken: 'TAKEN_DEVICE_TOKEN',

  /** Names this launch of the app. */
  guid: 'USER_GUID',

  /** How the windows of a browser tell each other of a sign-in, and when they were last looked at. */
  credentialsChange: 'CREDENTIALS_CHANGE',
  lastInSight: 'LAST_IN_SIGHT',

  analyticsDevice: 'ANALYTICS_DEVICE_ID',
  attributionDevice: 'ATTRIBUTION_DEVICE_ID',

  /** Events of what has already happened: each knows whose it is. */
  analyticsCalls: 'ANALYTICS_CALLS',
  tarvioEvents: 'TarvioEventBatch',
} as const;
