import { useIsFocused, usePreventRemove, useNavigation, type RouteProp } from '@react-navigation/native';
import { createContext, lazy, Suspense, useContext, useEffect, useEffectEvent, useState, type ReactNode } from 'react';

import { leaveApp, onBack } from './back';
import { Boundary } from './Boundary';
import { closePage, goBack, home, pageShown, type Stack } from './navigation';
import { loadPage, type PageComponent } from './pages';

const IsHome = createContext(false);

/** Whether this is the home page, under which nothing lies. */
export const useIsHome = () => useContext(IsHome);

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

/** While `active`, the user's back runs `ask` instead of closing the page; `leave` then closes it. What the page closes by itself is not asked for. */
export function useBack(active: boolean, ask: (leave: () => void) => void) {
  const navigation = useNavigation();
  const focused = useIsFocused();
  const isHome = useIsHome();
  usePreventRemove(active && !isHome, ({ data: { action } }) => {
    const leave = () => navigation.dispatch(action);
    if (action.type === 'GO_BACK' || action.type === 'POP') ask(leave);
    else leave();
  });
  const askToLeave = useEffectEvent(() => {
    ask(leaveApp);
    return true;
  });
  // not anew with each drawing: a dialog that has opened since hears of back first
  useEffect(() => (active && isHome && focused ? onBack(() => askToLeave()) : undefined), [active, isHome, focused]);
}
