/*
 * Lists a person's vehicle documents, hands out links to them, deletes them and serves them as
 * PDF. The signed-in routes share one function that collects the documents, and this function also
 * issues those of concluded orders, so even a read can change the database. A link carries the
 * vehicle's id and the year in a token. The file route needs only that token, and draws the PDF
 * anew for each request.
 */
import { Hono } from 'hono';

import { bringsDocument } from '../src/api/orders/orderKind.ts';
import type { Backend } from './backend.ts';
import { crlvPdf } from './crlvPdf.ts';
import { HERE } from './here.ts';
import { ordersOf } from './orders.ts';
import { findByPlate, type OwnVehicle, ownVehicle } from './ownVehicle.ts';
import type { CrlvSeed, User } from './seed/seed.ts';
import { makeToken, readToken, signedIn } from './signedIn.ts';

/** The digital documents of a person's vehicles. Anybody who has a document's address can read it. */
export const crlv = (backend: Backend) => {
  // A document that is still being issued counts as not found, so it can be neither opened nor
  // deleted. The year from the path is text, hence the conversion.
  const find = ({ user, vehicle }: OwnVehicle['Variables'], year: string) =>
    documentsOf(backend, user).find(
      (one) => one.plate === vehicle.licensePlate && String(one.year) === year && one.status !== 'PROCESSING',
    );

  return new Hono<OwnVehicle>()
    .use('/v2/me/ecrlvs', signedIn(backend))
    .use('/v2/me/:plate/:year/ecrlv', signedIn(backend), ownVehicle(backend))
    .use('/me/:plate/:year/ecrlv', signedIn(backend), ownVehicle(backend))
    .get('/v2/me/ecrlvs', (context) =>
      context.json(
        documentsOf(backend, context.var.user).map(({ plate, year, status }) => {
          const model = findByPlate(backend, plate)?.model;
          return { plate, year, status, model };
        }),
      ),
    )
    .get('/v2/me/:plate/:year/ecrlv', (context) => {
      const { year } = context.req.param();
      if (!find(context.var, year)) return context.json({ error: { code: 'NOT_FOUND' } }, 404);
      // Vehicle 7 and year 2024 give a token for "7/2024", which the file route splits at the
      // slash again.
      return context.json({ url: `${HERE}/crlv-files/${makeToken(`${context.var.vehicle.id}/${year}`)}.pdf` });
    })
    .delete('/me/:plate/:year/ecrlv', (context) => {
      const document = find(context.var, context.req.param('year'));
      if (!document) return context.json({ error: { code: 'NOT_FOUND' } }, 404);
      // Compares object identity, which works because the search returns the stored entries and
      // not copies. The order's id stays among the issued ones, so a deleted document doesn't come
      // back with the next read.
      backend.db.crlvs = backend.db.crlvs.filter((one) => one !== document);
      return context.json({});
    })
    .get('/crlv-files/:file', (context) => {
      const [id = '', year] = readToken(context.req.param('file').replace(/\.pdf$/, ''))?.split('/') ?? [];
      const vehicle = backend.db.vehicles[id];
      if (!vehicle || !year) return context.json({ error: { code: 'NOT_FOUND' } }, 404);
      return context.body(crlvPdf(vehicle, Number(year)), 200, { 'Content-Type': 'application/pdf' });
    });
};

/**
 * The seed's documents come with the vehicle. A bought document belongs only to its buyer. While an order for a document is
 * in progress, the document is being issued. When the order is concluded, the document appears once.
 */
const documentsOf = (backend: Backend, user: User): CrlvSeed[] => {
  const { db } = backend;
  const beingIssued: CrlvSeed[] = [];
  for (const order of ordersOf(backend, user)) {
    if (!bringsDocument(order.main_service)) continue;
    const { id, license_plate: plate, status, order_items = [] } = order;
    const licensing = order_items.find(({ service_type }) => bringsDocument(service_type));
    // Takes the year of the licensing item, or else the last licence year paid for the plate, or
    // else 0. A missing year becomes NaN, which is falsy and falls through.
    const year = Number(licensing?.year) || (db.debits[plate]?.last_license_paid_year ?? 0);
    if (status === 'EM_ANDAMENTO') beingIssued.push({ plate, year, status: 'PROCESSING' });
    // Without the list of issued orders, each read would add the same document again.
    if (status !== 'CONCLUIDO' || db.issuedOrders.includes(id)) continue;
    db.issuedOrders.push(id);
    // Goes to the front, so a search by plate and year finds the bought document before an older
    // one for the same year.
    db.crlvs.unshift({ plate, year, status: 'UP_TO_DATE', userId: order.userId });
  }
  const plates = new Set(user.vehicleIds.map((id) => db.vehicles[id]?.licensePlate));
  // A document with an owner follows that person, whoever else has the vehicle. One without an
  // owner follows the plate. Entries in progress are made anew for each call and never stored.
  return [...beingIssued, ...db.crlvs.filter(({ userId, plate }) => (userId ? userId === user.id : plates.has(plate)))];
};
