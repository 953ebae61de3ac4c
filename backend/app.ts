import { Hono, type MiddlewareHandler } from 'hono';
import { cors } from 'hono/cors';

import { assets } from './assets.ts';
import { assistance } from './assistance.ts';
import { auth } from './auth.ts';
import { type Backend, createBackendState } from './backend.ts';
import { bv } from './bv.ts';
import { cardGateways } from './cardGateways.ts';
import { checkout } from './checkout.ts';
import { creditas } from './creditas.ts';
import { crlv } from './crlv.ts';
import { debits } from './debits.ts';
import { device } from './device.ts';
import { driversLicense } from './driversLicense.ts';
import { events } from './events.ts';
import { fipe } from './fipe.ts';
import { nameHere } from './here.ts';
import { insurance } from './insurance.ts';
import { justos } from './justos.ts';
import { readLate, remember } from './lag.ts';
import { licensing } from './licensing.ts';
import { loans } from './loans.ts';
import { injectFaults, local, logRequests } from './local.ts';
import { sayNone } from './none.ts';
import { notification } from './notification.ts';
import { onboarding } from './onboarding.ts';
import { orderDocuments } from './orderDocuments.ts';
import { orders } from './orders.ts';
import { orderScheduler } from './orderScheduler.ts';
import { outside } from './outside.ts';
import { permissions } from './permissions.ts';
import { plate } from './plate.ts';
import { postalCode } from './postalCode.ts';
import { push } from './push.ts';
import { quotations } from './quotations.ts';
import { remoteConfig } from './remoteConfig.ts';
import { savedCards } from './savedCards.ts';
import { services as vehicleServices } from './services.ts';
import { settings } from './settings.ts';
import { sim } from './sim.ts';
import { simulation } from './simulation.ts';
import { stories } from './stories.ts';
import { user } from './user.ts';
import { vehicle } from './vehicle.ts';
import { vehicleLookup } from './vehicleLookup.ts';

/** One file for each service. Their paths don't collide, so one address serves them all. */
const services = [
  auth,
  user,
  onboarding,
  plate,
  postalCode,
  vehicle,
  vehicleLookup,
  vehicleServices,
  crlv,
  fipe,
  driversLicense,
  debits,
  licensing,
  orders,
  orderScheduler,
  orderDocuments,
  checkout,
  savedCards,
  cardGateways,
  notification,
  permissions,
  assistance,
  insurance,
  quotations,
  justos,
  loans,
  creditas,
  bv,
  simulation,
  sim,
  stories,
  settings,
  remoteConfig,
  push,
  events,
  assets,
  outside,
  device,
];

/** The app goes by this clock where something ends. */
const tellTime: MiddlewareHandler = async (context, next) => {
  await next();
  context.header('Date', new Date(Date.now()).toUTCString());
};

const serve = (backend: Backend) => {
  const app = new Hono();
  for (const service of services) app.route('/', service(backend) as Hono);
  return app;
};

/** The local back end. It answers from memory what the app's services would answer. */
export const createBackend = (backend: Backend = createBackendState()) => {
  const app = new Hono();
  app.use(cors({ origin: '*', allowMethods: ['GET', 'POST', 'PUT', 'PATCH', 'DELETE'], exposeHeaders: ['Date'] }));
  app.use(tellTime, remember(backend));
  app.route('/_local', local(backend));
  app.use(logRequests(backend), injectFaults(backend), sayNone(backend), nameHere, readLate(backend, serve));
  app.route('/', serve(backend));
  app.notFound((context) => {
    backend.print(`404 ${context.req.method} ${context.req.path}`);
    return context.json({ error: { code: 'NOT_FOUND', path: context.req.path } }, 404);
  });
  app.onError((error, context) => {
    backend.print(`500 ${context.req.method} ${context.req.path} ${error.stack}`);
    return context.json({ error: { code: 'INTERNAL' } }, 500);
  });
  return app;
};
