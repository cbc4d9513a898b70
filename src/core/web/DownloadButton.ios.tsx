/** An iPhone shows documents and does not keep them for the user. */
export const DownloadButton = (_: { kind: string; address: string }) => null;
