const FORM = /^(\d{4})-(\d{1,2})-(\d{1,2})(?!\d)/;

/** Reads a day as the service writes it, yyyy-MM-dd. Undefined if there is no such day. */
export function readDate(text: string | undefined): Date | undefined {
  const [, year, month, day] = (FORM.exec(text ?? '') ?? []).map(Number);
  if (!year || !month || !day) return undefined;
  const date = new Date(year, month - 1, day);
  return date.getMonth() === month - 1 ? date : undefined;
}

export const writeDate = (date: Date): string =>
  [String(date.getFullYear()).padStart(4, '0'), date.getMonth() + 1, date.getDate()]
    .map((part) => String(part).padStart(2, '0'))
    .join('-');

export const today = () => writeDate(new Date());

/** "01:23", or "1:01:23" from an hour on. */
export function writeDuration(seconds: number): string {
  const whole = Math.max(0, Math.floor(seconds));
  const parts = [Math.floor(whole / 60) % 60, whole % 60].map((part) => String(part).padStart(2, '0'));
  const hours = Math.floor(whole / 3600);
  return [...(hours ? [hours] : []), ...parts].join(':');
}

const months = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'];

/** "5 Mar,24", in every language. Undefined if there is no such day. */
export function shortDate(text: string | undefined): string | undefined {
  const date = readDate(text);
  return date && `${date.getDate()} ${months[date.getMonth()]},${String(date.getFullYear()).slice(-2)}`;
}
