import { readFile } from 'node:fs/promises';

import { prepareZXingModule, writeBarcode } from 'zxing-wasm/writer';

/** A text as a QR code. */
export async function drawCode(text: string): Promise<string> {
  const writer = await readFile(require.resolve('zxing-wasm/writer/zxing_writer.wasm'));
  prepareZXingModule({ overrides: { wasmBinary: writer.buffer as ArrayBuffer } });
  return (await writeBarcode(text)).svg;
}
