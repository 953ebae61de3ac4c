/** What the fast store keeps about checks of the person's face, besides what the services know. */
export const MMKVPermissionsKeys = {
  /** The person chose to prove later that the licence is theirs. */
  skippedCNHAuth: 'permissions.skippedCNHAuth',
  /** The last check for the licence failed in the app. The licence service may not know that. */
  isPermissionError: 'permissions.isPermissionError',
  /** The state of the check for a vehicle's document. "_" and the plate follow the key. */
  crlvPermissionStatus: 'permissions.crlvPermissionStatus',
} as const;
