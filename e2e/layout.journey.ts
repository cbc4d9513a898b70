import { join } from 'node:path';

import { buildSync } from 'esbuild';
import ts from 'typescript';

import { journey } from './journey';

/** All pages that open without parameters, as the compiler knows them. */
function plainPages(): string[] {
  const { options } = ts.parseJsonConfigFileContent({ extends: './tsconfig.json' }, ts.sys, process.cwd());
  const program = ts.createProgram(['src/shell/pages.ts'], options);
  const checker = program.getTypeChecker();
  const table = checker.getSymbolAtLocation(program.getSourceFile('src/core/navigation/pages.ts')!)!;
  const names = checker.getDeclaredTypeOfSymbol(checker.tryGetMemberInModuleExports('PlainPage', table)!);
  return (names as ts.UnionType).types.map((name) => (name as ts.StringLiteralType).value);
}

journey(
  'on the smallest phone every page is laid out as in the browser',
  { small: true, as: ['customer', 'wallet', 'agent'] },
  async ({ page, see }) => {
    await see('Other services');
    const script = buildSync({ entryPoints: [join(__dirname, 'phoneLayout.ts')], bundle: true, write: false });
    await page.evaluate(script.outputFiles[0]!.text);
    for (const name of plainPages()) await page.evaluate(`comparePage('${name}')`);
  },
);
