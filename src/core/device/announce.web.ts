/** Browsers read alerts and dialogs by themselves. */
export const announce = () => undefined;
/** Browsers don't tell. */
export const isReadAloud = async () => false;
