import type { RouteProp } from '@react-navigation/native';
import { lazy, Suspense, useEffect, useState, type ReactNode } from 'react';

import { Boundary } from './Boundary';
import { closePage, goBack, home, pageShown, type Stack } from './navigation';
import { loadPage, type PageComponent } from './pages';
import { IsHome } from './useBack';

const parts = new Map<string, PageComponent>();

/** The component of a page, fetched when the page is first opened. */
function partOf(name: string): PageComponent {
  const known = parts.get(name);
  if (known) return known;
  const part = lazy(() => loadPage(name) ?? Promise.reject(new Error(`No page ${name}`)));
  parts.set(name, part);
  return part;
}

function Shown({ pageKey, children }: { pageKey: string; children: ReactNode }) {
  useEffect(() => pageShown(pageKey), [pageKey]);
  return children;
}

type Views = { waiting: ReactNode; failure: (retry: () => void, back: () => void) => ReactNode };

/** Draws the page that a route names. `views` stand in while it comes and when it fails. */
export function PageHost({ route, views }: { route: RouteProp<Stack, 'Page'>; views: Views }) {
  const { name, parameters } = route.params;
  // held here, since what is computed from the name alone would not be computed again for a retry
  const [Part, setPart] = useState(() => partOf(name));
  const retry = () => {
    parts.delete(name);
    setPart(() => partOf(name));
  };
  return (
    <IsHome value={name === home.name}>
      <Boundary failure={(again) => <Shown pageKey={route.key}>{views.failure(again, goBack)}</Shown>} onRetry={retry}>
        <Suspense fallback={views.waiting}>
          <Shown pageKey={route.key}>
            <Part {...parameters} close={(answer?: unknown) => closePage(route.key, answer)} />
          </Shown>
        </Suspense>
      </Boundary>
    </IsHome>
  );
}
