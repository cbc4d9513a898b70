const escaped = (text: string) => text.replace(/[&<>"]/g, (letter) => `&#${letter.charCodeAt(0)};`);

/**
 * A page of the web site with buttons that send their message to the app:
 *   webPage('Confirm your order', { Confirm: 'success', Cancel: 'fail' })
 * The app's web view offers the channel "jsfunc1"; in a browser the page lies in a frame and tells its parent.
 */
export const webPage = (title: string, buttons: Record<string, string>, content = '') => `<!doctype html>
<html><head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1"><title>${escaped(title)}</title>
<style>
  body { font: 16px/1.7 system-ui, sans-serif; margin: 0; padding: 24px 16px; color: #222; background: #fff }
  .dark { color: #fff; background: #141d26 }
  h1 { font-size: 20px; color: #009688 }
  button { display: block; width: 100%; min-height: 44px; margin: 12px 0; border: 0; border-radius: 5px; font: inherit; color: #fff; background: #009688 }
</style></head>
<body><script>if (new URLSearchParams(location.search).get('theme') === 'dark') document.body.className = 'dark'</script>
<h1>${escaped(title)}</h1>${content}
${Object.entries(buttons).map(([label, message]) => `<button value="${escaped(message)}">${escaped(label)}</button>`).join('\n')}
<script>
  const tell = (message) => (window.jsfunc1 ? window.jsfunc1.postMessage(message) : parent.postMessage({ jsfunc1: message }, '*'));
  document.querySelectorAll('button').forEach((button) => button.addEventListener('click', () => tell(button.value)));
</script></body></html>`;

/** A picture for a name: its own two colours and its initials. */
export function drawPicture(name: string) {
  let hue = 0;
  for (const letter of name) hue = (hue * 31 + letter.charCodeAt(0)) % 360;
  const initials = name.split(/[^\p{L}\p{N}]+/u).filter(Boolean).slice(0, 2).map((word) => word[0]!.toUpperCase()).join('');
  return `<svg xmlns="http://www.w3.org/2000/svg" width="400" height="400" viewBox="0 0 400 400">
<defs><linearGradient id="sky" x2="1" y2="1"><stop stop-color="hsl(${hue} 55% 62%)"/><stop offset="1" stop-color="hsl(${(hue + 40) % 360} 60% 42%)"/></linearGradient></defs>
<rect width="400" height="400" fill="url(#sky)"/><circle cx="300" cy="110" r="52" fill="#fff" opacity=".25"/><path d="M0 330 130 220l90 70 80-60 100 90v80H0z" fill="#fff" opacity=".2"/>
<text x="200" y="235" text-anchor="middle" font-family="sans-serif" font-weight="700" font-size="110" fill="#fff">${escaped(initials)}</text></svg>`;
}
