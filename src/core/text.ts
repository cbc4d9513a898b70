/** Nothing worth showing or sending: the service writes that in several ways. */
export const isBlank = (value: unknown): boolean => value === null || value === undefined || ['', 'null', '-'].includes(String(value));

/** What a field starts with: the text that the service knows, or the empty one. */
export const known = (value: string | undefined): string => (value === undefined || isBlank(value) ? '' : value);

/** A colour that the service sends as six hex digits; the brand's when it cannot be read. */
export const serverColor = (hex: string | undefined): string => (hex && /^#?[\da-f]{6}$/i.test(hex) ? `#${hex.replace('#', '')}` : '#009688');
