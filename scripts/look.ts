/**
 * Takes one picture of a page, in light and dark, English and Myanmar:
 *
 *   npm run look -- LoanHistoryPage '{"kind":"microfinance"}'
 *
 *   --as customer            the sign-ins: guest, customer, wallet, agent, or several with commas
 *   --tap TEXT               then, in the order given: press this control or text (in English),
 *   --fill LABEL=VALUE       fill this field,
 *   --wait TEXT              wait for this text
 *   --answer CALL=JSON       let a call answer otherwise: 'GET notification={"status":500}'
 *   --profile JSON           what differs in the user's profile: '{"is_post_category_admin":true}'
 *   --posts 1000             how many posts the community has
 *   --full                   the whole height of the page
 *   --small                  on a phone of 320 × 568 with texts enlarged to 1.3. `useWindowDimensions` still says 1 in a
 *                            browser, so what depends on `fontScale` looks as with ordinary texts
 *   --out FILE               where the picture goes
 */
import { spawn } from 'node:child_process';
import { mkdirSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { parseArgs } from 'node:util';

import type { Browser, Page } from 'playwright-core';

import type { Sender } from '@/core/api/result';
import type { LanguageCode } from '@/core/i18n/language';
import { inLanguage, launch, onPage, openPhone } from '../e2e/browser';
import { createService } from '../service';
import { fillFeed } from '../service/features/community/state';

const several = { type: 'string', multiple: true } as const;
const {
  positionals: [name = 'HomePage', parameters = '{}'],
  values,
  tokens,
} = parseArgs({
  allowPositionals: true,
  tokens: true,
  options: {
    as: { type: 'string', default: 'customer' },
    out: { type: 'string' },
    full: { type: 'boolean' },
    small: { type: 'boolean' },
    tap: several,
    fill: several,
    wait: several,
    answer: several,
    profile: { type: 'string' },
    posts: { type: 'string' },
  },
});
const steps = tokens.flatMap((token) =>
  token.kind === 'option' && ['tap', 'fill', 'wait'].includes(token.name)
    ? [{ do: token.name, what: token.value! }]
    : [],
);
const halves = (text: string) => [text.slice(0, text.indexOf('=')), text.slice(text.indexOf('=') + 1)] as const;
/** Another copy of the code needs a port of its own. */
const port = process.env.PORT ?? '8081';
const app = `http://localhost:${port}`;

/** The development server that runs; else a new one, which goes on for the next picture. */
async function findApp() {
  const runs = () =>
    fetch(`${app}/status`).then(
      (answer) => answer.ok,
      () => false,
    );
  if (await runs()) return;
  const server = spawn('npx', ['expo', 'start', '--web', '--port', port], {
    detached: true,
    stdio: 'ignore',
    env: { ...process.env, BROWSER: 'none', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
  });
  server.unref();
  console.log(`Started the app's development server; it goes on until you end process ${server.pid}.`);
  while (!(await runs())) {
    if (server.exitCode !== null) throw new Error('The development server does not start: see `npm start`.');
    await new Promise((resolve) => setTimeout(resolve, 500));
  }
}

/** Waits until nothing loads any more, at most five seconds. False when something still loads then. */
async function settle(page: Page): Promise<boolean> {
  await page.waitForLoadState('networkidle', { timeout: 5000 }).catch(() => undefined);
  const hasSettled = await page
    .waitForFunction(
      () => {
        const waiting = [
          ...document.querySelectorAll('[role=progressbar]'),
          ...[...document.images].filter((image) => !image.complete),
        ];
        // pictures below the screen, or on a covered page, load only once they are in view
        return (
          document.fonts.status === 'loaded' &&
          !waiting.some(
            (part) =>
              part.checkVisibility({ visibilityProperty: true }) && part.getBoundingClientRect().top < innerHeight,
          )
        );
      },
      undefined,
      { timeout: 5000 },
    )
    .then(
      () => true,
      () => false,
    );
  await page.waitForTimeout(300);
  return hasSettled;
}

/** The page in light and dark. */
async function take(browser: Browser, language: LanguageCode, complaints: Set<string>) {
  const service = createService();
  if (values.profile) service.people.all[0]!.profile = JSON.parse(values.profile) as Record<string, unknown>;
  if (values.posts) fillFeed(service.people, Number(values.posts));
  for (const [call, oddity] of (values.answer ?? []).map(halves)) service.answer(call, JSON.parse(oddity) as object);
  const phone = await openPhone(browser, service, {
    as: values.as === 'guest' ? 'guest' : (values.as.split(',') as Sender[]),
    language,
    small: values.small,
  });
  await phone.route(`${app}/**`, (route) => route.continue());
  const page = await phone.newPage();
  page.on('pageerror', (error) => complaints.add(error.message));
  page.on('console', (message) => {
    if (message.type() === 'error' && !message.text().startsWith('Failed to load')) complaints.add(message.text());
  });
  page.on('response', (response) => {
    if (response.status() >= 400)
      complaints.add(`${response.status()} ${response.request().method()} ${response.url()}`);
  });
  await page.goto(`${app}/?${new URLSearchParams(name === 'HomePage' ? {} : { page: name, parameters })}`, {
    waitUntil: 'commit',
  });
  await page.waitForFunction(
    (depth) => (history.state as { depth?: number } | null)?.depth === depth,
    name === 'HomePage' ? 1 : 2,
    // the server may have to build the app first
    { timeout: 180_000 },
  );
  await settle(page);
  for (const step of steps) {
    const [what, value] = step.do === 'fill' ? halves(step.what) : [step.what, ''];
    const found = onPage(page, inLanguage(what, language));
    if (step.do === 'tap') await found.click({ timeout: 5000 });
    else if (step.do === 'fill') await found.fill(value, { timeout: 5000 });
    else await found.waitFor({ timeout: 15_000 });
    await settle(page);
  }
  if (values.full) {
    const hidden = await page.evaluate(() =>
      Math.max(
        0,
        ...[...document.querySelectorAll('div')]
          .filter((box) => box.checkVisibility({ visibilityProperty: true }))
          .map((box) => box.scrollHeight - box.clientHeight),
      ),
    );
    const { width, height } = page.viewportSize()!;
    await page.setViewportSize({ width, height: Math.min(height + hidden, 6000) });
    await settle(page);
  }
  const pictures = [];
  for (const colorScheme of ['light', 'dark'] as const) {
    await page.emulateMedia({ colorScheme });
    if (!(await settle(page))) complaints.add(`The page still loads in its picture (${language}, ${colorScheme}).`);
    pictures.push(await page.screenshot());
  }
  await phone.close();
  return pictures;
}

async function look() {
  await findApp();
  const browser = await launch();
  try {
    const complaints = new Set<string>();
    const pictures = (await Promise.all([take(browser, 'en', complaints), take(browser, 'uni', complaints)])).flat();
    const sheet = await browser.newPage();
    await sheet.setContent(
      `<body style="margin:0;display:inline-flex;align-items:start;gap:16px;background:#888">${pictures.map((picture) => `<img src="data:image/png;base64,${picture.toString('base64')}">`).join('')}`,
    );
    const file = values.out ?? join(tmpdir(), 'look', `${name}.png`);
    mkdirSync(dirname(file), { recursive: true });
    await sheet.locator('body').screenshot({ path: file });
    for (const complaint of complaints) console.log(`! ${complaint}`);
    console.log(file);
  } finally {
    await browser.close();
  }
}

void look();
