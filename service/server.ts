import { networkInterfaces } from 'node:os';

import { serve } from '@hono/node-server';

import { createService } from '.';

// Runs the local service for `npm start`, for the browser and for phones on the same network.
const port = 4000;
const service = createService({ onCode: (phone, code) => console.log(`One-time code for ${phone}: ${code}`) });

serve({ fetch: (request) => service.fetch(request), port, hostname: '0.0.0.0' }, () => {
  const addresses = Object.values(networkInterfaces()).flat().filter((address) => address && address.family === 'IPv4').map((address) => address!.address);
  console.log(`The local service listens on port ${port} (${addresses.join(', ')})`);
});
