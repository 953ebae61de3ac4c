/**
 * What a build adds to app.json from its own settings: over-the-air updates, which only a build takes that knows the key
 * of their signature, the file by which Google's services know an Android app, without which it gets no push messages, and
 * the host whose web links open the app.
 */
module.exports = ({ config }) => {
  const { UPDATES_URL, UPDATES_CERTIFICATE, GOOGLE_SERVICES_FILE, EXPO_PUBLIC_WEB_LINK_HOST: host } = process.env;
  return {
    ...config,
    runtimeVersion: { policy: 'appVersion' },
    updates:
      UPDATES_URL && UPDATES_CERTIFICATE
        ? {
            url: UPDATES_URL,
            codeSigningCertificate: UPDATES_CERTIFICATE,
            codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
            // The app asks for them itself, once its first screen stands.
            checkAutomatically: 'NEVER',
          }
        : { enabled: false },
    ios: { ...config.ios, associatedDomains: host ? [`applinks:${host}`] : [] },
    android: {
      ...config.android,
      googleServicesFile: GOOGLE_SERVICES_FILE,
      intentFilters: host
        ? [
            {
              action: 'VIEW',
              autoVerify: true,
              data: [{ scheme: 'https', host }],
              category: ['BROWSABLE', 'DEFAULT'],
            },
          ]
        : [],
    },
  };
};
