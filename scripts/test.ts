// Runs all checks, side by side where they can be; each one's output is printed when it has ended.
import { spawn } from 'node:child_process';

const began = performance.now();

async function run(name: string, command: string): Promise<boolean> {
  const child = spawn(command, { shell: true, env: { ...process.env, FORCE_COLOR: process.stdout.isTTY ? '1' : '0' } });
  const output: Buffer[] = [];
  for (const stream of [child.stdout, child.stderr]) stream.on('data', (data: Buffer) => output.push(data));
  const code = await new Promise((resolve) => child.on('close', resolve));
  console.log(`\n── ${name} (${((performance.now() - began) / 1000).toFixed(0)} s) ${code === 0 ? '' : '✗'}`);
  process.stdout.write(Buffer.concat(output));
  return code === 0;
}

async function test() {
  const passed = await Promise.all([
    run('lint', 'npm run --silent lint'),
    run('tests', 'jest'),
    run('build for the browser', 'tsx e2e/build.ts'),
  ]);
  // they need the build
  if (passed[2]) passed.push(await run('journeys', 'npm run --silent journeys'));
  process.exitCode = passed.every(Boolean) ? 0 : 1;
}

void test();
