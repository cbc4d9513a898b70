// Reports files of src/ that import each other in a circle. Types and pages that are loaded when they are opened do not count.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';

const statement = /^(?:import|export)\s+(?!type\b)([^'";]*?\bfrom\s+)?['"]([^'"]+)['"]/gm;
const onlyTypes = /^\{(\s*type\s+[^,}]+,?)+\s*\}\s*from\s+$/;
const endings = ['.ts', '.tsx', '.web.ts', '.web.tsx', '.ios.ts', '.android.ts', '/index.ts'];

const importsOf = (file: string) =>
  [...readFileSync(file, 'utf8').matchAll(statement)]
    .filter(([, names, from]) => /^(@\/|\.)/.test(from!) && !onlyTypes.test(names ?? ''))
    .flatMap(([, , from]) => {
      const path = from!.startsWith('@/') ? join('src', from!.slice(2)) : join(dirname(file), from!);
      return endings.map((ending) => path + ending).filter(existsSync);
    });

const done = new Set<string>();
const circles: string[][] = [];

function follow(file: string, way: string[]) {
  if (way.includes(file)) circles.push([...way.slice(way.indexOf(file)), file]);
  else if (!done.has(file)) {
    for (const next of importsOf(file)) follow(next, [...way, file]);
    done.add(file);
  }
}

for (const name of readdirSync('src', { recursive: true }) as string[])
  if (/\.tsx?$/.test(name)) follow(join('src', name), []);
for (const circle of circles) console.error(`A circle: ${circle.map((file) => relative('src', file)).join(' → ')}`);
process.exitCode = circles.length ? 1 : 0;
