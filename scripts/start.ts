// Runs the local service and the app, for the browser and for phones on the same network. Ctrl-C ends both.
import { spawn } from 'node:child_process';
import { createServer } from 'node:net';

import { variableOf } from '../app.config';
import { startServer } from '../service/server';
import development from '../settings/development.json';

const port = Number(process.env.PORT ?? 8081);
const servicePort = Number(process.env.SERVICE_PORT ?? 4000);
const address = `http://localhost:${port}`;

/** Fails when another program uses the port: the app would talk to that one. */
const checkFree = (wanted: number) =>
  new Promise<void>((resolve, reject) => {
    const probe = createServer();
    probe.on('error', () =>
      reject(new Error(`Port ${wanted} is taken. Choose others: PORT=8082 SERVICE_PORT=4001 npm start`)),
    );
    probe.listen(wanted, () => probe.close(() => resolve()));
  });

/** The settings with an address of the service, changed to the port that it runs on. */
const serviceSettings = () =>
  Object.fromEntries(
    Object.entries(development)
      .map(([name, value]) => [name, value, value.replace('//localhost:4000', `//localhost:${servicePort}`)] as const)
      .filter(([, usual, value]) => value !== usual)
      .map(([name, , value]) => [variableOf(name), value]),
  );

async function start() {
  await checkFree(port);
  await checkFree(servicePort);
  const service = await startServer(servicePort);
  const app = spawn('expo', ['start', '--web', '--port', String(port)], {
    stdio: 'inherit',
    env: { ...serviceSettings(), ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
  });
  app.on('exit', (code) => process.exit(code ?? 0));
  // Ctrl-C reaches the app's server, too; this process ends when that one has
  process.on('SIGINT', () => undefined);
  process.on('SIGTERM', () => app.kill());

  while (
    !(await fetch(`${address}/status`).then(
      ({ ok }) => ok,
      () => false,
    ))
  )
    await new Promise((resolve) => setTimeout(resolve, 500));
  const [person] = service.people.all;
  console.log(`
  The app            ${address}   (a phone: scan the code above with a development build)
  Phone number       ${person!.phone}
  Password           ${person!.password}
  One-time code      is printed here when the app asks for one
  Expired sign-ins   http://localhost:${servicePort}/webview/expire makes all of them expire
`);
}

start().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
