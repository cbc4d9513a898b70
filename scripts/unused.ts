// Reports texts and pictures that nothing uses. It only searches for their names: a text whose key is also another word in the code passes.
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const filesIn = (folder: string) =>
  readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map(({ parentPath, name }) => join(parentPath, name));

const code = [...filesIn('src').filter((file) => !file.includes('.test.')), 'app.config.ts', 'README.md']
  .map((file) => readFileSync(file, 'utf8'))
  .join('\n');
const words = new Set([...code.matchAll(/(['"])(\w+)\1/g)].map(([, , word]) => word));
// t(`amount_${unit}`)
const beginnings = [...code.matchAll(/`(\w+_)\$\{/g)].map(([, beginning]) => beginning!);

const texts = Object.keys(JSON.parse(readFileSync('resources/langs/en.json', 'utf8')));
const unused = [
  ...texts.filter((key) => !words.has(key) && !beginnings.some((beginning) => key.startsWith(beginning))),
  ...filesIn('assets').filter((file) => !code.includes(file)),
];
for (const name of unused) console.error(`Nothing uses ${name}`);
process.exitCode = unused.length ? 1 : 0;
