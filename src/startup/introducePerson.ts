import {
  setEventProvidersProperty,
  setEventProvidersUserEmail,
  setEventProvidersUserId,
  setEventProvidersUserName,
  setEventProvidersUserPhone,
  setUserIdFirebase,
  setUxcamUserId,
  setUxcamUserProperties,
} from '@/analytics/analytics';
import { getUserId } from '@/api/auth/token';
import { setCrashReporterUser } from '@/platform/crashReporter';
import { store } from '@/store/store';

/** Tells every service whose records it gets, when somebody was signed in already. */
export const introducePerson = async () => {
  const { phone, email, name, lastPlate, state, monitoring } = store.getState().user.user;
  if (!phone) return;

  setUserIdFirebase((await getUserId()) ?? '');

  setEventProvidersUserId(phone);
  setEventProvidersUserPhone(phone);
  if (email) setEventProvidersUserEmail(email);
  if (name) setEventProvidersUserName(name);
  setEventProvidersProperty('PLACA', lastPlate);
  setEventProvidersProperty('ESTADO_CNH', state);
  setEventProvidersProperty('MONITORAMENTO_DEBITOS', monitoring?.debits ?? true);
  setEventProvidersProperty('MONITORAMENTO_FIPE', monitoring?.fipe ?? true);

  setUxcamUserId(phone);
  setUxcamUserProperties('NOME', name);
  setUxcamUserProperties('PLACA', lastPlate);
  setUxcamUserProperties('ESTADO_CNH', state);

  setCrashReporterUser(phone);
};
