import type { PickedFile } from './files';

export type { PickedFile } from './files';

/** A browser's forms take the file itself, which was read when it was chosen. */
export function appendFile(form: FormData, name: string, { uri, name: fileName, type }: PickedFile) {
  const [, encoded] = uri.split('base64,');
  const bytes = Uint8Array.from(atob(encoded ?? ''), (letter) => letter.charCodeAt(0));
  form.append(name, new Blob([bytes], { type }), fileName);
}

export const readsWhenChosen = true;
