/** Browsers read alerts and dialogs by themselves. */
export const announce = () => undefined;
