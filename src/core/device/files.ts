/** A photo, video, recording or document that the user has chosen. */
export type PickedFile = { uri: string; name: string; type: string; size?: number };

/** React Native's forms take a file by its place on the phone. */
export function appendFile(form: FormData, name: string, { uri, name: fileName, type }: PickedFile) {
  form.append(name, { uri, name: fileName, type } as unknown as Blob);
}

/** The phone keeps what was chosen until it is sent. */
export const readsWhenChosen = false;
