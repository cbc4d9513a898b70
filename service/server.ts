import { serve } from '@hono/node-server';

import { createService, type Service } from '.';

/** The local service on all addresses of this machine, so that phones reach it too. */
export function startServer(port: number): Promise<Service> {
  const service = createService({ onCode: (phone, code) => console.log(`One-time code for ${phone}: ${code}`) });
  return new Promise((resolve, reject) => {
    const server = serve({ fetch: (request) => service.fetch(request), port, hostname: '0.0.0.0' }, () =>
      resolve(service),
    );
    server.on('error', reject);
  });
}
