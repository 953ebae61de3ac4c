import { expo } from '../../app.json';

export const device = {
  platform: 'web',
  systemName: 'web',
  systemVersion: null,
  appVersion: expo.version,
  buildVersion: expo.version,
  language: typeof navigator === 'undefined' ? 'pt-BR' : navigator.language,
  country: typeof navigator === 'undefined' ? null : navigator.language.split('-')[1],
  model: null,
  name: null,
  isEmulator: false,
};
