/** What the fast store keeps of the checks of a person's face, beside what the services know. */
export const MMKVPermissionsKeys = {
  /** The person chose to prove later that the licence is theirs. */
  skippedCNHAuth: 'permissions.skippedCNHAuth',
  /** The last check for the licence failed here, which the licence service may not know. */
  isPermissionError: 'permissions.isPermissionError',
  /** How the check for a vehicle's document stands; followed by "_" and the plate. */
  crlvPermissionStatus: 'permissions.crlvPermissionStatus',
} as const;
