import { readFile } from 'node:fs/promises';
import { extname, join } from 'node:path';

const types: Record<string, string> = { '.mp4': 'video/mp4', '.m4a': 'audio/mp4' };

/** Sends a file, or the part that the `Range` header asks for. Some players need a server that can send parts. */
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

/** Reads a video or a sound from the folder `media`. */
export async function readMedia(name: string) {
  const bytes = await readFile(join(__dirname, 'media', name));
  return new Blob([new Uint8Array(bytes)], { type: types[extname(name)] });
}
