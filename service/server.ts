import { serve } from '@hono/node-server';

import { createService, type Service } from '.';

const port = 4000;

/** The local service on all addresses of this machine, so that phones reach it too. */
export function startServer(): Promise<Service> {
  const service = createService({ onCode: (phone, code) => console.log(`One-time code for ${phone}: ${code}`) });
  return new Promise((resolve, reject) => {
    const server = serve({ fetch: (request) => service.fetch(request), port, hostname: '0.0.0.0' }, () =>
      resolve(service),
    );
    server.on('error', (error: NodeJS.ErrnoException) =>
      reject(
        error.code === 'EADDRINUSE' ? new Error(`Port ${port} is taken: does the local service run already?`) : error,
      ),
    );
  });
}
