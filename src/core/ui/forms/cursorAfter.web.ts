import type { ChangeEvent } from 'react';

export const cursorAfter = ({ target }: ChangeEvent<HTMLInputElement>) => target.selectionEnd;
