import { http } from '@/core/api/http';
import { appendFile, type PickedFile } from '@/core/device/files';
import type { Sending } from './sendFile';

/** A browser reads the file itself while it sends it. */
export async function sendFile(
  address: string,
  field: string,
  file: PickedFile,
  { onProgress, ...how }: Sending,
): Promise<boolean> {
  const form = new FormData();
  appendFile(form, field, file);
  const { status } = await http.post(address, form, {
    onUploadProgress: ({ loaded, total }) => {
      if (total) onProgress(loaded / total);
    },
    ...how,
  });
  return status >= 200 && status < 300;
}
