import { cloudFunctions, reportUnlessRefused } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';
import { asChanged, noteFields } from './changedUser';
import type { UserRecord } from './userRecord';

const RECORD = { lastVehicleId: 'number?' } as const;

export const userClient = {
  saveUser: async (fields: UserRecord, tracing?: TracingOptions) => {
    const before = changes;
    const answer = await changingUser(
      cloudFunctions.post<{ userData?: UserRecord }>('/v2/user', fields, {
        tracing,
        needs: { 'userData?': RECORD },
        none: {},
      }),
    );
    noteFields(fields);
    // The answer is the whole record, or empty. If another change was saved meanwhile, that record may be old, so only the
    // saved fields are used.
    const { userData = fields } = changes === before + 1 ? answer.data : {};
    return { ...answer, data: { userData } };
  },

  fetchUserWithCar: async (tracing?: TracingOptions) => {
    const ask = () =>
      cloudFunctions.get<{ data?: UserRecord }>('/user-with-car?withCars=false', {
        tracing,
        needs: { 'data?': RECORD },
      });
    const { data } = (await readFresh(ask)).data;
    return data && asChanged(data);
  },

  fetchUserWithoutDebits: (tracing?: TracingOptions) =>
    readFresh(() =>
      cloudFunctions.get<{ data?: UserRecord }>('/user-without-debits', { tracing, needs: { 'data?': RECORD } }),
    ),

  verifyUser: async (tracing?: TracingOptions) => {
    const ask = () =>
      cloudFunctions.post<{ user: UserRecord }>('/verify-user', {}, { tracing, needs: { user: RECORD } });
    return { user: asChanged((await readFresh(ask)).data.user) };
  },

  deleteUserAccount: async (tracing?: TracingOptions) => {
    await cloudFunctions.delete('/user', { tracing });
  },

  /** Sends the person's experiments. Nothing depends on it, so a failure is only reported. */
  saveUserFeatureAndControlTags: async (
    { featureTags, controlTags }: { featureTags: string[]; controlTags: string[] },
    tracing?: TracingOptions,
  ) => {
    try {
      const { productAnalytics } = await import('@/platform/analyticsServices');
      const body = { featureTags: [...featureTags, ...controlTags], deviceId: await productAnalytics.getDeviceId() };
      await cloudFunctions.post('/v1/user-activity', body, { tracing });
    } catch (error) {
      reportUnlessRefused('Error ao salvar as featureTags e controlTags', error);
    }
  },
};

let changes = 0;

/**
 * Wraps every request that may change the person's record. It also counts failed requests, because only their answer may
 * have got lost.
 */
export const changingUser = <Answer>(request: Promise<Answer>) => request.finally(() => void (changes += 1));

/** If something was saved while the record was loading, the record may be old. Then it is loaded again. */
const readFresh = async <Answer>(read: () => Promise<Answer>): Promise<Answer> => {
  const before = changes;
  const answer = await read();
  return before === changes ? answer : readFresh(read);
};
