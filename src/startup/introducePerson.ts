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
import type { UserRecord } from '@/api/user/userRecord';
import { setCrashReporterUser } from '@/platform/crashReporter';

/** If somebody was already signed in, this tells every analytics service who they are. */
export const introducePerson = ({ phone, email, name, lastPlate, state, monitoring }: UserRecord) => {
  if (!phone) return;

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
  void getUserId().then((id) => setUserIdFirebase(id ?? ''));
};
