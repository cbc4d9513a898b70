import type { RouteProp } from '@react-navigation/native';
import { createElement } from 'react';

import { usePart, type LazyPart } from '@/core/lazyPart';
import { Boundary } from '@/core/navigation/Boundary';
import { closePage, home, pageShown, type PageKey, type Stack } from '@/core/navigation/navigation';
import { entryOf, type PageComponent } from '@/core/navigation/pages';
import { IsHome } from '@/core/navigation/useBack';
import { useGoBack } from '@/core/navigation/usePageKey';
import { BrokenPage, LoadingPage } from '@/core/page/PageStandIns';
import { TapShield } from '@/core/ui/dialogs/TapShield';

/** Rendered with each page or its error: shields it when it opens, and reports it as visible after that. */
const Shown = ({ pageKey }: { pageKey: PageKey }) => <TapShield onGone={() => pageShown(pageKey)} />;

function Drawn({ page, pageKey, parameters }: { page: LazyPart<PageComponent>; pageKey: PageKey; parameters: object }) {
  const component = usePart(page);
  if (!component) return <LoadingPage />;
  return (
    <>
      {createElement(component, { ...parameters, close: (answer?: unknown) => closePage(pageKey, answer) })}
      <Shown pageKey={pageKey} />
    </>
  );
}

/** Draws the page that a route names. */
export function PageHost({ route }: { route: RouteProp<Stack, 'Page'> }) {
  const { name, parameters } = route.params;
  const goBack = useGoBack();
  return (
    <IsHome value={name === home.name}>
      <Boundary
        failure={(retry) => (
          <>
            <BrokenPage retry={retry} back={goBack} />
            <Shown pageKey={route.key} />
          </>
        )}
      >
        <Drawn page={entryOf(name)} pageKey={route.key} parameters={parameters} />
      </Boundary>
    </IsHome>
  );
}
