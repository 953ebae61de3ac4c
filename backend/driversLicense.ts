/*
 * Sets up, shows and removes a person's driver's licence. Typed data and a scanned QR code take
 * the same path: it refuses or stores the licence under the user's id, and also writes the CPF and
 * state to the user. Later requests without a CPF rely on what was stored then. Each licence that
 * goes out passes through one function, which cuts it down unless permission and consent are both
 * there.
 */
import { type Context, Hono } from 'hono';

import type { DriverLicenseRecord } from '../src/api/driversLicense/driverLicenseRecord.ts';
import type { Backend } from './backend.ts';
import { licenseOf, type LicenseRefusal, licenseRefusals, licenseSituations } from './seed/licenses.ts';
import type { User } from './seed/seed.ts';
import { type SignedIn, signedIn } from './signedIn.ts';

const QR_CODE = '/drivers-license-service/v1/drivers-license/setup/qrcode';

/** The driver's licences that people have in the app. */
export const driversLicense = (backend: Backend) => {
  // Returns the refusal, or undefined on success. Nothing is written before the last refusal is
  // ruled out, so a failed attempt leaves the former licence as it was.
  const setUp = (user: User, { cpf, state, registrationNumber = '01234567890' }: Setup): LicenseRefusal | undefined => {
    const refusal = Object.values(licenseSituations()).find((situation) => situation.cpf === cpf)?.refusal;
    if (refusal) return refusal;
    // A QR code brings no number, and the default above has 11 digits, so this test only stops a
    // number that was really sent.
    if (!/^\d{11}$/.test(registrationNumber)) return licenseRefusals.wrongNumber;
    const former = backend.db.driversLicenses[user.id];
    // The permission belongs to a CPF, so another CPF needs a new look-up. The consent belongs to
    // the person and is kept across such a change.
    const isSame = former?.cpf === cpf;
    const license = licenseOf(cpf, state, registrationNumber);
    backend.db.driversLicenses[user.id] = {
      ...license,
      // The last look-up found nothing new. The traffic department isn't asked every day.
      activeUpdate:
        isSame && license.activeUpdate?.enabled
          ? { enabled: true, awaitForRetry: true, nextRetryInDays: 30 }
          : license.activeUpdate,
      permission: isSame ? former.permission : permissionOf(backend, user.id, cpf),
      consent: former?.consent ?? consentOf(backend, user.id),
    };
    Object.assign(user, { cpf, state, withoutCnh: false });
    return undefined;
  };

  const refuse = (context: Context, { status, body }: LicenseRefusal, asked: Partial<Setup>) =>
    context.json({ ...body, data: { ...body.data, state: asked.state, cpf: asked.cpf } }, status as 404);

  return new Hono<SignedIn>()
    .use('/cnh', signedIn(backend))
    .use('/cnh/:state', signedIn(backend))
    .use(QR_CODE, signedIn(backend))
    .post('/cnh/:state', async (context) => {
      const { user } = context.var;
      const setup = await context.req.json<Partial<Setup>>();
      // A body without a CPF is a plain read. It skips the set-up and gets the stored licence, if
      // there is one.
      const refusal = setup.cpf ? setUp(user, setup as Setup) : undefined;
      if (refusal) return refuse(context, refusal, setup);
      const license = backend.db.driversLicenses[user.id];
      if (license) return context.json(shown(license));
      // The person gave their CPF before the app asked for the number.
      const known = { state: context.req.param('state'), cpf: user.cpf as string | undefined };
      // A known CPF means that only the number is still needed. Without one, there is nothing to
      // look for.
      return refuse(context, known.cpf ? licenseRefusals.numberMissing : licenseRefusals.notFound, known);
    })
    .post(QR_CODE, async (context) => {
      // The token says whose licence it becomes, whatever else the request names.
      const { user } = context.var;
      const { binBase64 } = await context.req.json<{ binBase64: string }>();
      // In latin1 each byte becomes one character, so binary data after the readable start can't
      // disturb the match.
      const code = Buffer.from(binBase64, 'base64').toString('latin1');
      // CNH12345678901RJ gives the CPF 12345678901 and the state RJ. A match always contains a
      // state, so the default only shows up in the refusal of an unreadable code.
      const [, cpf, state = 'SP'] = /^CNH(\d{11})([A-Z]{2})/.exec(code) ?? [];
      const refusal = cpf ? setUp(user, { cpf, state }) : licenseRefusals.unreadable;
      if (refusal) return refuse(context, refusal, { cpf, state });
      return context.json({ result: shown(backend.db.driversLicenses[user.id]!) });
    })
    .delete('/cnh', (context) => {
      const { user } = context.var;
      delete backend.db.driversLicenses[user.id];
      // With the CPF gone as well, the next read answers that no licence was found, and doesn't
      // ask for the number.
      delete user.cpf;
      delete user.state;
      return context.json({});
    });
};

type Setup = { cpf: string; state: string; registrationNumber?: string };

/** Only the proven holder, who agreed that the app reads the licence, gets all its data. */
const shown = (license: DriverLicenseRecord): DriverLicenseRecord => {
  if (license.permission?.status === 'GRANTED' && license.consent?.status === 'ACCEPTED') return license;
  // Names the fields that may go out, so a new field in the record stays hidden until it is added
  // here.
  const { id, cpf, name, state, registrationNumber, number, permission, consent } = license;
  return { id, cpf, name, state, registrationNumber, number, permission, consent, mocked: false };
};

const permissionOf = (backend: Backend, userId: string, cpf: string) => ({
  id: 0,
  status: backend.db.permissions[userId]?.find(({ resource }) => resource === cpf)?.status ?? ('NOT_FOUND' as const),
});

/**
 * Only the first consent in the list counts. Without any, the result is undefined, and the licence
 * is shown in its short form.
 */
const consentOf = (backend: Backend, userId: string) => {
  const [current] = backend.db.consents[userId] ?? [];
  return current && { id: 3, status: current.status };
};
