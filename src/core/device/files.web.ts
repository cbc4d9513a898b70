import type { PickedFile } from './files';

export type { PickedFile } from './files';

/** A browser's forms take the file itself. */
export function appendFile(form: FormData, name: string, { blob, name: fileName }: PickedFile) {
  if (blob) form.append(name, blob, fileName);
}

/** A browser sends what it was given. */
export const inCommonFormat = async (photo: PickedFile) => photo;

/** A browser keeps no copies of them. */
export const forgetChosenPhotos = () => undefined;
