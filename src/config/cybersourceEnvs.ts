/** How the service that fingerprints devices against card fraud knows this app. */
export const cybersourceEnvs = {
  cybersourceMerchantId: 'tarvio_br',
  cybersourceOrgId: process.env.EXPO_PUBLIC_CYBERSOURCE_ORG_ID ?? 'a1b2c3d4',
};
