// Runs all checks, in parallel where possible. The output of each is printed when it has ended.
import { spawn } from 'node:child_process';

const began = performance.now();
const failed: string[] = [];

async function run(name: string, command: string): Promise<boolean> {
  const child = spawn(command, { shell: true, env: { ...process.env, FORCE_COLOR: process.stdout.isTTY ? '1' : '0' } });
  const output: Buffer[] = [];
  for (const stream of [child.stdout, child.stderr]) stream.on('data', (data: Buffer) => output.push(data));
  const code = await new Promise((resolve) => child.on('close', resolve));
  console.log(`\n── ${name} (${((performance.now() - began) / 1000).toFixed(0)} s) ${code === 0 ? '' : '✗'}`);
  process.stdout.write(Buffer.concat(output));
  if (code !== 0) failed.push(name);
  return code === 0;
}

async function test() {
  const [, , isBuilt] = await Promise.all([
    run('lint', 'npm run --silent lint'),
    run('tests', 'jest'),
    run('build for the browser', 'tsx e2e/build.ts'),
  ]);
  if (isBuilt) await run('journeys', 'npm run --silent journeys');
  if (failed.length) console.error(`\nFailed: ${failed.join(', ')}. Look above for ✗.`);
  process.exitCode = failed.length ? 1 : 0;
}

void test();
