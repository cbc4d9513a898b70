export const escaped = (text: string) => text.replace(/[&<>"]/g, (letter) => `&#${letter.charCodeAt(0)};`);

/**
 * A page of the web site. Its buttons send a message to the app through `jsfunc1`, which the app adds to each page:
 *   webPage('Confirm your order', { Confirm: 'success', Cancel: 'fail' })
 * `content` is HTML, such as fields or rows.
 */
export const webPage = (title: string, buttons: Record<string, string>, content = '') => `<!doctype html>
<html><head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1"><title>${escaped(title)}</title>
<style>
  @font-face { font-family: Myanmar; src: url(/myanmar.ttf); unicode-range: U+1000-109F }
  :root { --text: #222; --back: #fff; --card: #f4f6f6; --line: #dde3e3 }
  .dark { --text: #fff; --back: #141d26; --card: #243447; --line: #34465a }
  body { font: 16px/1.7 Myanmar, system-ui, sans-serif; margin: 0; padding: 20px 16px; min-height: 100vh; box-sizing: border-box; color: var(--text); background: var(--back) }
  h1 { font-size: 20px; color: #009688; margin: 0 0 12px }
  a { color: #009688 }
  dl, .card { background: var(--card); border-radius: 10px; padding: 12px 16px; margin: 0 0 16px }
  dl div { display: flex; justify-content: space-between; gap: 16px; padding: 6px 0; border-bottom: 1px solid var(--line) }
  dl div:last-child { border: 0 } dt { opacity: .7 } dd { margin: 0; text-align: right; font-weight: 600 }
  label { display: block; margin-bottom: 12px } input { display: block; width: 100%; box-sizing: border-box; min-height: 44px; padding: 0 12px; border: 1px solid var(--line); border-radius: 5px; font: inherit; color: inherit; background: var(--card) }
  button { display: block; width: 100%; min-height: 44px; margin: 12px 0; border: 1px solid #009688; border-radius: 5px; font: inherit; font-weight: 600; color: #fff; background: #009688 }
  button + button, form + button { color: #009688; background: none }
</style></head>
<body><script>if (new URL(document.baseURI).searchParams.get('theme') === 'dark') document.body.className = 'dark'</script>
<h1>${escaped(title)}</h1>${content}
${Object.entries(buttons)
  .map(([label, message]) => `<button type="button" value="${escaped(message)}">${escaped(label)}</button>`)
  .join('\n')}
<script>document.querySelectorAll('button[value]').forEach((button) => button.addEventListener('click', () => jsfunc1.postMessage(button.value)))</script>
</body></html>`;

/** A table of names and values, as HTML. */
export const rows = (pairs: Record<string, string>) =>
  `<dl>${Object.entries(pairs)
    .map(([name, value]) => `<div><dt>${escaped(name)}</dt><dd>${escaped(value)}</dd></div>`)
    .join('')}</dl>`;

/** The page that confirms an order. It sends its message without a press, since the app covers the page until then. */
export const confirmationPage = (number: string, isStored: boolean, content = '') =>
  webPage(
    `Order ${number}`,
    {},
    `${content}
  <script>setTimeout(() => jsfunc1.postMessage('${isStored ? 'success' : 'fail'}'), 1500)</script>`,
  );

/** A picture for a name: its own two colours and its initials. */
export function drawPicture(name: string) {
  let hue = 0;
  for (const letter of name) hue = (hue * 31 + letter.charCodeAt(0)) % 360;
  const initials = name
    .split(/[^\p{L}\p{N}]+/u)
    .filter(Boolean)
    .slice(0, 2)
    .map((word) => word[0]!.toUpperCase())
    .join('');
  return `<svg xmlns="http://www.w3.org/2000/svg" width="400" height="400" viewBox="0 0 400 400">
<defs><linearGradient id="sky" x2="1" y2="1"><stop stop-color="hsl(${hue} 55% 62%)"/><stop offset="1" stop-color="hsl(${(hue + 40) % 360} 60% 42%)"/></linearGradient></defs>
<rect width="400" height="400" fill="url(#sky)"/><circle cx="300" cy="110" r="52" fill="#fff" opacity=".25"/><path d="M0 330 130 220l90 70 80-60 100 90v80H0z" fill="#fff" opacity=".2"/>
<text x="200" y="235" text-anchor="middle" font-family="sans-serif" font-weight="700" font-size="110" fill="#fff">${escaped(initials)}</text></svg>`;
}
