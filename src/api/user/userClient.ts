import { cloudFunctions } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';
import type { UserRecord } from './userRecord';

export const userClient = {
  saveUser: (fields: UserRecord, tracing?: TracingOptions) =>
    cloudFunctions.post<{ userData: UserRecord }>('/v2/user', fields, { tracing }),

  fetchUserWithCar: (tracing?: TracingOptions) =>
    cloudFunctions.get<{ data: UserRecord }>('/user-with-car?withCars=false', { tracing }),

  verifyUser: (tracing?: TracingOptions) => cloudFunctions.post<{ user: UserRecord }>('/verify-user', {}, { tracing }),
};
