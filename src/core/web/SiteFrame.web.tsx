import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';

import { settings } from '../settings';
import type { FrameProps, FrameState } from './SiteFrame';

export type { FrameHandle, FrameState } from './SiteFrame';

const sites = [settings.webUrl, settings.secondWebUrl];

/** Written in front of a fetched page: where its links start from, its channel, and links that ask us for the next page. */
const channel = (
  address: string,
  key: string,
) => `<base href="${address.replaceAll('&', '&amp;').replaceAll('"', '&quot;')}"><script>{
  const tell = (message) => parent.postMessage({ ...message, key: '${key}' }, '*');
  window.jsfunc1 = { postMessage: (text) => tell({ text: String(text) }) };
  addEventListener('click', (event) => {
    const link = event.target.closest('a[href]');
    if (!link || !link.href.startsWith('http')) return;
    event.preventDefault();
    tell({ next: link.href });
  });
}</script>`;

/** The web page with its channel. */
async function fetchPage(address: string, key: string, failsFrom: number, request: RequestInit) {
  const answer = await fetch(address, { ...request, credentials: 'omit' });
  if (answer.status >= failsFrom) throw new Error(`The site answered with status ${answer.status}`);
  return channel(answer.url, key) + (await answer.text());
}

type Told = { key?: unknown; text?: unknown; next?: unknown };

/**
 * A browser's frame can neither send headers nor be given the channel. So the page is fetched and shown in a frame
 * that is shut off from the app, and the way back lies here. Pages of other sites cannot be fetched; they are only shown.
 */
export function SiteFrame({ address, headers, failsFrom, onChange, onMessage, ref }: FrameProps) {
  const [visited, setVisited] = useState({ addresses: [address], at: 0 });
  const [page, setPage] = useState<{ html: string; key: string }>();
  const frame = useRef<HTMLIFrameElement>(null);
  const firstHeaders = useRef(headers);
  const { addresses, at } = visited;
  const shown = addresses[at] ?? address;
  const isOurs = sites.some((site) => shown.startsWith(`${site}/`));

  const go = (step: number) => {
    if (addresses[at + step]) setVisited({ addresses, at: at + step });
  };
  useImperativeHandle(ref, () => ({ goBack: () => go(-1), goForward: () => go(1), reload: () => go(0) }));

  const report = (load: FrameState['load']) =>
    onChange({ load, address: shown, canGoBack: at > 0, canGoForward: at < addresses.length - 1 });

  const open = useEffectEvent(async (signal: AbortSignal) => {
    report('running');
    if (!isOurs) return;
    const key = Math.random().toString(36).slice(2);
    try {
      const html = await fetchPage(shown, key, failsFrom, { headers: firstHeaders.current, signal });
      firstHeaders.current = undefined;
      if (!signal.aborted) setPage({ html, key });
    } catch {
      if (!signal.aborted) report('failed');
    }
  });
  useEffect(() => {
    const stop = new AbortController();
    void open(stop.signal);
    return () => stop.abort();
  }, [visited]);

  const receive = useEffectEvent(({ source, data }: MessageEvent<Told | null>) => {
    // the key is known to the page that we wrote it into, and to no other that the frame may move to
    if (!page || source !== frame.current?.contentWindow || data?.key !== page.key) return;
    if (typeof data.text === 'string') onMessage(data.text);
    if (typeof data.next === 'string')
      setVisited({ addresses: [...addresses.slice(0, at + 1), data.next], at: at + 1 });
  });
  useEffect(() => {
    const listen = (event: MessageEvent<Told | null>) => receive(event);
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, []);

  if (isOurs && !page) return null;
  return (
    <iframe
      key={page?.key}
      ref={frame}
      title="Web page"
      sandbox="allow-scripts allow-forms allow-popups allow-modals"
      {...(isOurs ? { srcDoc: page?.html } : { src: shown })}
      onLoad={() => report('ended')}
      style={{ display: 'block', border: 0, width: '100%', height: '100%', background: '#ffffff' }}
    />
  );
}
