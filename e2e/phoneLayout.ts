// Runs in the browser: lays the page out anew in Yoga, the phones' layout engine, and reports the boxes that get another size there.
import { loadYoga, type Node as Laid, type Yoga } from 'yoga-layout/load';

import { textBox } from '@/core/ui/textBox.web';

/** A difference in points that a user notices. */
const SEEN = 8;

type Style = Record<string, string | number | undefined>;
type Styles = Style | Styles[] | undefined | null | false;
/** A node of React's own tree (a fiber): a component, or an element of the document. */
type Drawn = {
  type: string | { displayName?: string } | null;
  memoizedProps: { style?: Styles; navigation?: Navigation } | null;
  stateNode: unknown;
  child: Drawn | null;
  sibling: Drawn | null;
};
/** What React Navigation hands to each page. */
type Navigation = {
  getState: () => { routes: object[] };
  reset: (state: object) => void;
};
type Component = { name: string; style: Style };
type Box = { element: HTMLElement; node: Laid; kids: Box[] } & Partial<Component>;

const flat = (style: Styles): Style =>
  Array.isArray(style) ? Object.assign({}, ...style.map(flat)) : { ...(style || undefined) };

/** Finds the React Native component that each element of the document was made by. */
function readComponents(drawn: Drawn, found = new Map<unknown, Component | undefined>(), component?: Component) {
  for (let at = drawn.child; at; at = at.sibling) {
    const name = typeof at.type === 'object' ? at.type?.displayName : undefined;
    if (typeof at.type === 'string') {
      found.set(at.stateNode, component);
      readComponents(at, found);
    } else if (name && ['View', 'Text', 'TextInput'].includes(name))
      readComponents(at, found, { name, style: flat(at.memoizedProps?.style) });
    else readComponents(at, found, component);
  }
  return found;
}

/** Styles that are lengths: the name of Yoga's setter, and the edge if it takes one. */
const lengths: Record<string, [call: string, edge?: string]> = {
  inset: ['Position', 'EDGE_ALL'],
  gap: ['Gap', 'GUTTER_ALL'],
  rowGap: ['Gap', 'GUTTER_ROW'],
  columnGap: ['Gap', 'GUTTER_COLUMN'],
};
for (const name of ['Flex', 'FlexGrow', 'FlexShrink', 'FlexBasis', 'AspectRatio', 'Width', 'Height'])
  lengths[name[0]!.toLowerCase() + name.slice(1)] = [name];
for (const name of ['MinWidth', 'MinHeight', 'MaxWidth', 'MaxHeight']) lengths[name.replace('M', 'm')] = [name];
for (const edge of ['', 'Left', 'Right', 'Top', 'Bottom', 'Start', 'End', 'Horizontal', 'Vertical']) {
  const kind = `EDGE_${edge.toUpperCase() || 'ALL'}`;
  lengths[`margin${edge}`] = ['Margin', kind];
  lengths[`padding${edge}`] = ['Padding', kind];
  lengths[`border${edge}Width`] = ['Border', kind];
  if (edge) lengths[edge.toLowerCase()] = ['Position', kind];
}
/** Styles that are words: the name of Yoga's setter, and how its constants for the words begin. */
const words: Record<string, [call: string, kind: string]> = {
  flexDirection: ['FlexDirection', 'FLEX_DIRECTION'],
  flexWrap: ['FlexWrap', 'WRAP'],
  justifyContent: ['JustifyContent', 'JUSTIFY'],
  alignItems: ['AlignItems', 'ALIGN'],
  alignSelf: ['AlignSelf', 'ALIGN'],
  alignContent: ['AlignContent', 'ALIGN'],
  position: ['PositionType', 'POSITION_TYPE'],
  overflow: ['Overflow', 'OVERFLOW'],
  display: ['Display', 'DISPLAY'],
};

/** Sets a style on a Yoga node, and returns the parts of it that concern the layout. */
function applyStyle(yoga: Yoga, node: Laid, { wordWrap, overflowX, ...style }: Style): Style {
  // the styles in `textBox` make a browser behave like a phone; phones do not get them
  if (wordWrap) for (const [name, value] of Object.entries(textBox)) if (style[name] === value) delete style[name];
  if (overflowX) style.overflow = 'scroll';

  const named = yoga as unknown as Record<string, number | undefined>;
  const calls = node as unknown as Record<string, (...given: unknown[]) => void>;
  const used = Object.entries(style).filter(([name, value]) => (lengths[name] ?? words[name]) && value != null);
  for (const [name, value] of used) {
    const length = lengths[name];
    if (length) {
      const [call, edge] = length;
      const points = /^-?[\d.]+(px)?$/.test(String(value)) ? parseFloat(String(value)) : value;
      calls[`set${call}`]!(...(edge ? [named[edge]] : []), points);
    } else {
      const [call, kind] = words[name]!;
      const word = named[`${kind}_${String(value).toUpperCase().replace('-', '_')}`];
      if (word !== undefined) calls[`set${call}`]!(word);
    }
  }
  return Object.fromEntries(used);
}

/** A copy of a text without limits on its size, to measure how large it wants to be. */
function copyOf(text: HTMLElement) {
  const copy = text.cloneNode(true) as HTMLElement;
  const bare = { position: 'absolute', margin: '0', padding: '0', border: '0', flex: 'none', transform: 'none' };
  const free = { minWidth: '0', maxWidth: 'none', minHeight: '0', maxHeight: 'none', height: 'auto' };
  Object.assign(copy.style, bare, free, { width: 'max-content' });
  return copy;
}

/** The root of React's tree. */
function drawnNow() {
  const root = Object.entries(document.querySelector('#root')!);
  const [, container] = root.find(([key]) => key.startsWith('__reactContainer$')) as [string, Drawn];
  return (container.stateNode as { current: Drawn }).current;
}

function findNavigation(drawn: Drawn): Navigation | undefined {
  for (let at = drawn.child; at; at = at.sibling) {
    const found = at.memoizedProps?.navigation ?? findNavigation(at);
    if (found) return found;
  }
  return undefined;
}

/** Lays the tree out in Yoga, and returns the boxes that cause a difference from the browser. */
function compare(yoga: Yoga, drawn: Drawn) {
  const config = yoga.Config.create();
  // the settings of React Native
  config.setErrata(yoga.ERRATA_ALL);
  config.setPointScaleFactor(0);
  const components = readComponents(drawn);
  // the copies of the texts may widen the document for a moment
  const { innerWidth, innerHeight } = window;
  const texts: { text: HTMLElement; copy: HTMLElement; size?: DOMRect }[] = [];

  function build(element: HTMLElement): Box {
    const node = yoga.Node.create(config);
    const { name, style } = components.get(element) ?? {};
    if (!name || !style) {
      // a picture, a web page or the like keeps its size
      const { width, height } = element.getBoundingClientRect();
      node.setWidth(width);
      node.setHeight(height);
      if (getComputedStyle(element).position === 'absolute') node.setPositionType(yoga.POSITION_TYPE_ABSOLUTE);
      return { element, node, kids: [] };
    }
    const box: Box = { element, node, name, style: applyStyle(yoga, node, style), kids: [] };
    const mostOf = (width: number, mode: number) => (mode === yoga.MEASURE_MODE_UNDEFINED ? Infinity : width);
    if (name === 'Text') {
      const measured: (typeof texts)[number] = { text: element, copy: copyOf(element) };
      texts.push(measured);
      const { copy } = measured;
      node.setMeasureFunc((given, mode) => {
        const most = mostOf(given, mode);
        const whole = measured.size!;
        if (whole.width <= most) return whole;
        copy.style.width = `${most + 0.01}px`;
        return { width: most, height: copy.getBoundingClientRect().height };
      });
    } else if (name === 'TextInput') {
      const { paddingTop, paddingBottom } = getComputedStyle(element);
      const height = element.clientHeight - parseFloat(paddingTop) - parseFloat(paddingBottom);
      node.setMeasureFunc((width, mode) => ({ width: Math.min(mostOf(width, mode), 100), height }));
    } else
      for (const child of element.children)
        if (components.has(child)) {
          const kid = build(child as HTMLElement);
          node.insertChild(kid.node, box.kids.length);
          box.kids.push(kid);
        }
    return box;
  }

  const differs = ({ element, node, name }: Box, side: 'Width' | 'Height') =>
    name && Math.abs(node[`getComputed${side}`]() - element[`offset${side}`]) > SEEN;

  /** The outermost boxes with a wrong width; where widths are right, the innermost with a wrong height, since parents grow with them. */
  function causesIn(box: Box): Box[] {
    if (differs(box, 'Width')) return [box];
    const inner = box.kids.flatMap(causesIn);
    // in a row, the boxes beside the first cause differ only because of it
    if (String(box.style?.flexDirection).startsWith('row')) inner.splice(1);
    return !inner.length && differs(box, 'Height') && box.style?.overflow !== 'scroll' ? [box] : inner;
  }

  const [first] = [...components].find(([, component]) => component)!;
  const all = build(first as HTMLElement);
  // first all copies, then all measurements: the browser then lays the document out only once
  for (const { text, copy } of texts) text.parentNode!.append(copy);
  for (const measured of texts) measured.size = measured.copy.getBoundingClientRect();
  all.node.calculateLayout(innerWidth, innerHeight, yoga.DIRECTION_LTR);
  for (const { copy } of texts) copy.remove();
  const causes = causesIn(all)
    .filter(({ element }) => element.checkVisibility({ visibilityProperty: true }))
    .map(({ element, node, name, style }) => ({
      label: `${name} "${(element.innerText || element.ariaLabel || '').replace(/\s+/g, ' ').slice(0, 60)}"`,
      style: JSON.stringify(style),
      here: `${element.offsetWidth} × ${element.offsetHeight}`,
      there: `${Math.round(node.getComputedWidth())} × ${Math.round(node.getComputedHeight())}`,
    }));
  all.node.freeRecursive();
  config.free();
  return causes;
}

const isLoading = () =>
  [...document.querySelectorAll('[role=progressbar]')].some((part) =>
    part.checkVisibility({ visibilityProperty: true }),
  );

/** Waits until the page has loaded and no longer changes, at most half a minute. */
async function settle() {
  const end = performance.now() + 30_000;
  let before = '';
  while (performance.now() < end && (isLoading() || before !== document.body.innerHTML)) {
    before = document.body.innerHTML;
    await new Promise((resolve) => setTimeout(resolve, 50));
  }
}

const yoga = loadYoga();
const reported = new Set<string>();

/** Opens a page above home and reports each style that differs on a phone, once. A reported error makes the journey fail. */
async function comparePage(name: string) {
  const navigation = findNavigation(drawnNow())!;
  const { routes, ...state } = navigation.getState();
  const next = { key: name, name: 'Page', params: { name, parameters: {} } };
  navigation.reset({ ...state, index: 1, routes: [routes[0], next] });
  await settle();
  for (const { label, style, here, there } of compare(await yoga, drawnNow())) {
    if (reported.has(style)) continue;
    reported.add(style);
    reportError(
      new Error(
        `On a phone ${name} looks otherwise than in the browser: ${label} is ${there} points large there, and ${here} here.\n` +
          `Its style is ${style}. Yoga, which lays out phones, reads this, or a style around it, in its own way: ` +
          'what alone in its row may grow and shrink begins at 0, not at its flexBasis, and so never wraps; ' +
          'and flexGrow may take height that a browser does not give. Leave out the flexShrink or the flexGrow.',
      ),
    );
  }
}
Object.assign(window, { comparePage });
