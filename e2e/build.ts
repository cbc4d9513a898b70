import '../test/developmentSettings';
import { execFileSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, statSync, utimesSync } from 'node:fs';
import { join } from 'node:path';

/** A change in one of these needs a new build. */
const sources = [
  'src',
  'assets',
  'public',
  'resources',
  'settings',
  'index.ts',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
];
const builds = 'dist/journeys';

function fingerprint() {
  const hash = createHash('sha256');
  const add = (path: string) => {
    if (statSync(path).isDirectory())
      readdirSync(path)
        .sort()
        .forEach((name) => add(join(path, name)));
    else if (!/\.test\.tsx?$/.test(path)) hash.update(path).update(readFileSync(path));
  };
  sources.forEach(add);
  return hash.digest('hex');
}

/** Builds the app for the browser, unless that has been done since the last change, and returns the folder. */
export function buildApp(): string {
  const folder = join(builds, fingerprint().slice(0, 16));
  if (existsSync(folder)) {
    utimesSync(folder, new Date(), new Date());
    return folder;
  }
  console.log('Building the app for the browser …');
  mkdirSync(builds, { recursive: true });
  // another run may still use a build that is less than an hour old
  for (const name of readdirSync(builds))
    if (Date.now() - statSync(join(builds, name)).mtimeMs > 3_600_000) rmSync(join(builds, name), { recursive: true });
  const unfinished = `${folder}.${process.pid}`;
  execFileSync('expo', ['export', '-p', 'web', '--output-dir', unfinished], {
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
  });
  // another run may have made the same build meanwhile
  if (existsSync(folder)) rmSync(unfinished, { recursive: true });
  else renameSync(unfinished, folder);
  return folder;
}

// `npm test` runs this file before the journeys, which then find the build
if (require.main === module) buildApp();
