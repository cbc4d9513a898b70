// Reports files of src/ that import each other in a circle, and features that do.
// An `import()` makes no circle. An import of a type makes one between features only.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';

const statement = /^(?:import|export)\s+([^'";]*?\bfrom\s+)?['"]([^'"]+)['"]/gm;
const onlyTypes = /^(type\s|\{(\s*type\s+[^,}]+,?)+\s*\}\s*from\s+$)/;
const endings = ['.ts', '.tsx', '.web.ts', '.web.tsx', '.ios.ts', '.android.ts', '/index.ts'];

const files = (readdirSync('src', { recursive: true }) as string[])
  .filter((name) => /\.tsx?$/.test(name) && !/\.test\./.test(name))
  .map((name) => join('src', name));

const imports = new Map(
  files.map((file) => [
    file,
    [...readFileSync(file, 'utf8').matchAll(statement)]
      .filter(([, , from]) => /^(@\/|\.)/.test(from!))
      .flatMap(([, names = '', from]) => {
        const path = from!.startsWith('@/') ? join('src', from!.slice(2)) : join(dirname(file), from!);
        const types = onlyTypes.test(names);
        return endings
          .map((ending) => path + ending)
          .filter(existsSync)
          .map((target) => ({ target, types }));
      }),
  ]),
);

/** Each way that comes back to where it has been. */
function findCircles(starts: Iterable<string>, next: (from: string) => Iterable<string>) {
  const done = new Set<string>();
  const circles: string[][] = [];
  const follow = (one: string, way: string[]) => {
    if (way.includes(one)) circles.push([...way.slice(way.indexOf(one)), one]);
    else if (!done.has(one)) {
      for (const other of next(one)) follow(other, [...way, one]);
      done.add(one);
    }
  };
  for (const start of starts) follow(start, []);
  return circles;
}

const featureOf = (file: string) => /^src\/features\/([^/]+)/.exec(file)?.[1];
const known = new Map<string, Set<string>>();
for (const [file, targets] of imports) {
  const feature = featureOf(file);
  if (!feature) continue;
  const others = targets.map(({ target }) => featureOf(target)).filter((other) => other && other !== feature);
  known.set(feature, new Set([...(known.get(feature) ?? []), ...(others as string[])]));
}

const circles = [
  ...findCircles(files, (file) => (imports.get(file) ?? []).filter(({ types }) => !types).map(({ target }) => target)),
  ...findCircles(known.keys(), (feature) => known.get(feature) ?? []),
];
for (const circle of circles)
  console.error(`A circle: ${circle.map((one) => (one.startsWith('src') ? relative('src', one) : one)).join(' → ')}`);
process.exitCode = circles.length ? 1 : 0;
