// Writes resources/langs/mm.json (Zawgyi) from uni.json. With --check it only
// reports a stale mm.json and keys that are not in all four tables.
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { uni2zg } from 'rabbit-node';

const pathOf = (code: string) => join(__dirname, '../resources/langs', `${code}.json`);
const read = (code: string) => readFileSync(pathOf(code), 'utf8');
const zawgyi = uni2zg(read('uni'));

if (process.argv.includes('--check')) {
  const tables = ['en', 'uni', 'zh', 'mm'].map((code) => ({ code, table: JSON.parse(read(code)) }));
  const keys = new Set(tables.flatMap(({ table }) => Object.keys(table)));
  const faults = tables.flatMap(({ code, table }) =>
    [...keys].filter((key) => !(key in table)).map((key) => `${code}.json lacks ${JSON.stringify(key)}`),
  );
  if (read('mm') !== zawgyi) faults.push('mm.json is not what uni.json gives: run npx tsx scripts/zawgyi.ts');
  faults.forEach((fault) => console.error(fault));
  process.exitCode = faults.length ? 1 : 0;
} else {
  writeFileSync(pathOf('mm'), zawgyi);
}
