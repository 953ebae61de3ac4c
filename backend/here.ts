import type { MiddlewareHandler } from 'hono';

/** Stands in an answer for this back end's own address. Only the request tells that address. */
export const HERE = '{{here}}';

export const nameHere: MiddlewareHandler = async (context, next) => {
  await next();
  if (!context.res.headers.get('content-type')?.startsWith('application/json')) return;
  const text = await context.res.text();
  context.res = new Response(text.replaceAll(HERE, new URL(context.req.url).origin), context.res);
};
