import type { RouteProp } from '@react-navigation/native';
import { useEffect } from 'react';

import { useCode } from '../code';
import { BrokenPage, LoadingPage } from '../ui/page/PageStandIns';
import { Boundary } from './Boundary';
import { closePage, goBack, home, pageShown, type PageKey, type Stack } from './navigation';
import { entryOf } from './pages';
import { IsHome } from './useBack';

/** For a page that has drawn itself, or that cannot. */
function Shown({ pageKey }: { pageKey: PageKey }) {
  useEffect(() => pageShown(pageKey), [pageKey]);
  return null;
}

function Drawn({ route }: { route: RouteProp<Stack, 'Page'> }) {
  const { name, parameters } = route.params;
  const Part = useCode(entryOf(name));
  if (!Part) return <LoadingPage />;
  return (
    <>
      <Part {...parameters} close={(answer?: unknown) => closePage(route.key, answer)} />
      <Shown pageKey={route.key} />
    </>
  );
}

/** Draws the page that a route names. */
export function PageHost({ route }: { route: RouteProp<Stack, 'Page'> }) {
  return (
    <IsHome value={route.params.name === home.name}>
      <Boundary
        failure={(retry) => (
          <>
            <BrokenPage retry={retry} back={goBack} />
            <Shown pageKey={route.key} />
          </>
        )}
      >
        <Drawn route={route} />
      </Boundary>
    </IsHome>
  );
}
