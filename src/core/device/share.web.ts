/** Many browsers cannot share, or only on pages that came over https. */
export async function share(text: string): Promise<boolean> {
  if (!('share' in navigator)) return false;
  // cancelling is no failure
  await navigator.share({ text }).catch(() => undefined);
  return true;
}
