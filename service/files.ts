import { readFile } from 'node:fs/promises';
import { extname, join } from 'node:path';

const types: Record<string, string> = { '.mp4': 'video/mp4', '.m4a': 'audio/mp4' };

/** A file, or the part of it that a player asks for: some play nothing from a server that has no parts. */
export function sendFile(file: Blob, range = '') {
  const headers = { 'accept-ranges': 'bytes', 'content-type': file.type };
  const [, from, to] = /^bytes=(\d*)-(\d*)$/.exec(range) ?? [];
  if (!from && !to) return new Response(file, { headers: { ...headers, 'content-length': String(file.size) } });
  const start = from ? Number(from) : Math.max(0, file.size - Number(to));
  const end = from && to ? Math.min(Number(to), file.size - 1) : file.size - 1;
  if (start > end) return new Response(null, { status: 416, headers: { 'content-range': `bytes */${file.size}` } });
  return new Response(file.slice(start, end + 1, file.type), {
    status: 206,
    headers: {
      ...headers,
      'content-length': String(end + 1 - start),
      'content-range': `bytes ${start}-${end}/${file.size}`,
    },
  });
}

/** A film or a sound of the service's own, from `media`. */
export async function readMedia(name: string) {
  const bytes = await readFile(join(__dirname, 'media', name));
  return new Blob([new Uint8Array(bytes)], { type: types[extname(name)] });
}
