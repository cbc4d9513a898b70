import type PostHog from 'posthog-react-native';

import { settings } from '../settings';

type Details = Record<string, string | number | boolean>;

/** The usage and crash reporter: loaded after the first page, and only where a key is set. */
let reporter: Promise<PostHog | undefined> = Promise.resolve(undefined);

export function startReports() {
  if (!settings.usageReportKey) return;
  reporter = import('posthog-react-native').then(({ default: Reporter }) => new Reporter(settings.usageReportKey)).catch(() => undefined);
}

const report = (send: (to: PostHog) => unknown) => void reporter.then((to) => to && send(to)).catch(() => undefined);

export const logAnalyticsEvent = (name: string, details?: Details) => report((to) => to.capture(name, details));
export const logScreen = (name: string) => report((to) => to.screen(name));

/** Notes a failure that the app survives. */
export function reportError(error: unknown) {
  if (__DEV__) console.warn(error instanceof Error ? `${error.name}: ${error.message}` : 'An unknown failure');
  report((to) => to.captureException(error));
}
