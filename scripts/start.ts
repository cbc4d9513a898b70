// Runs the local service and the app, for the browser and for phones on the same network. Ctrl-C ends both.
import { spawn } from 'node:child_process';

import { startServer } from '../service/server';

const address = 'http://localhost:8081';

async function start() {
  const service = await startServer();
  const app = spawn('expo', ['start', '--web', '--port', '8081'], {
    stdio: 'inherit',
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
  });
  app.on('exit', (code) => process.exit(code ?? 0));
  // the app's server hears Ctrl-C too, and ends first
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
  Expired sign-ins   http://localhost:4000/webview/expire makes all of them expire
`);
}

start().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
