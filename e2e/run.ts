// Runs the journeys: all of them, or those whose name contains the text given.
import { readdirSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { launch } from './browser';
import { buildApp } from './build';
import { journeys, travel } from './journey';

const AT_ONCE = 4;

async function run() {
  for (const file of readdirSync(__dirname).filter((name) => name.endsWith('.journey.ts'))) await import(`./${file}`);
  const text = process.argv[2] ?? '';
  const wanted = journeys.filter(({ name }) => name.includes(text));
  if (!wanted.length) {
    console.error(`No journey has "${text}" in its name.`);
    process.exit(1);
  }
  const waiting = [...wanted];
  const folder = buildApp();
  const browser = await launch();
  let failed = 0;
  const travelOn = async () => {
    for (let next = waiting.shift(); next; next = waiting.shift()) {
      const picture = join(tmpdir(), `${next.name}.png`);
      const began = performance.now();
      try {
        await travel(browser, folder, next, picture);
        console.log(`✓ ${next.name} (${((performance.now() - began) / 1000).toFixed(1)} s)`);
      } catch (error) {
        failed += 1;
        console.log(`✗ ${next.name}\n${(error as Error).stack}\nIt ended here: ${picture}`);
      }
    }
  };
  await Promise.all(Array.from({ length: AT_ONCE }, travelOn));
  await browser.close();
  console.log(`journeys: ${wanted.length - failed} passed, ${failed} failed`);
  process.exitCode = failed ? 1 : 0;
}

void run();
