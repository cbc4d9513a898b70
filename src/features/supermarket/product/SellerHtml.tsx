import { Parser } from 'htmlparser2';
import { StyleSheet, View } from 'react-native';

import { openOutside } from '@/core/ui/openOutside';
import { Picture } from '@/core/ui/pictures/Picture';
import { showPicture } from '@/core/ui/pictures/showPicture';
import { Text } from '@/core/ui/Text';
import { radius, spacing } from '@/core/ui/theme';
import { Touchable } from '@/core/ui/Touchable';
import { mayDownload } from '@/core/web/documentRules';

const looks = StyleSheet.create({
  bold: { fontWeight: '700' },
  slanted: { fontStyle: 'italic' },
  underlined: { textDecorationLine: 'underline' },
  struck: { textDecorationLine: 'line-through' },
});

/** The style of the text in each tag. Tags that are not listed do not change it. */
const lookOf = new Map<string, keyof typeof looks>([
  ['b', 'bold'],
  ['strong', 'bold'],
  ['th', 'bold'],
  ['dt', 'bold'],
  ['i', 'slanted'],
  ['em', 'slanted'],
  ['u', 'underlined'],
  ['s', 'struck'],
  ['del', 'struck'],
]);
const headings = new Set(['h1', 'h2', 'h3', 'h4', 'h5', 'h6']);
/** Tags that begin a new line. */
const blocks = new Set([
  ...headings,
  ...['p', 'div', 'ul', 'ol', 'li', 'dl', 'dt', 'dd', 'table', 'tr', 'hr', 'blockquote', 'pre', 'figure', 'section'],
  ...['article', 'center', 'header', 'footer', 'caption', 'figcaption'],
]);
/** Tags whose content is left out. */
const unread = new Set([
  ...['script', 'style', 'title', 'template', 'noscript', 'iframe', 'frame', 'object', 'embed', 'svg', 'math'],
  ...['button', 'select', 'textarea'],
]);

type Manner = {
  looks: (keyof typeof looks)[];
  link?: string;
  isHeading?: boolean;
  isUnread?: boolean;
  /** The number of lists around it. */
  depth: number;
  /** The innermost list. `last` is the number of its latest point, if it is numbered. */
  list?: { last: number; numbered: boolean };
};
type Words = { text: string; manner: Manner };
type Block = { depth: number; mark?: string } & (
  | { kind: 'text'; isHeading?: boolean; words: Words[] }
  | { kind: 'picture'; address: string; name: string | undefined; shape: number }
);

/** The most tags that are read, and the number of letters between two checks: a huge description would freeze the phone. */
const MOST_TAGS = 2000;
const PIECE = 1000;

const isWebLink = (address = '') => /^https?:\/\//i.test(address);

/** The aspect ratio of a picture, within limits. The attributes are often missing, and a seller may write anything. */
const shapeOf = ({ width, height }: Record<string, string>) =>
  Math.min(Math.max(Number(width) / Number(height) || 4 / 3, 0.5), 4);

/** Takes texts, lists and pictures from HTML, and drops everything else. */
function readHtml(html: string): Block[] {
  const found: Block[] = [];
  const manners: Manner[] = [{ looks: [], depth: 0 }];
  let open: Extract<Block, { kind: 'text' }> | undefined;
  let mark: string | undefined;
  let tags = 0;

  const manner = () => manners.at(-1)!;
  const place = () => {
    const at = { depth: manner().depth, mark };
    mark = undefined;
    return at;
  };
  const write = (text: string) => {
    const last = open?.words.at(-1);
    // as in a browser, a blank is dropped after another one and at the beginning of a line
    const written = !last || last.text.slice(-1).trim() === '' ? text.replace(/^ /, '') : text;
    if (!written) return;
    if (!open) {
      open = { kind: 'text', isHeading: manner().isHeading, words: [], ...place() };
      found.push(open);
    }
    if (last?.manner === manner()) last.text += written;
    else open.words.push({ text: written, manner: manner() });
  };
  const endLine = () => {
    const last = open?.words.at(-1);
    if (last) last.text = last.text.trimEnd();
    open = undefined;
  };

  const parser = new Parser({
    onopentag(name, attributes) {
      tags += 1;
      const outer = manner();
      // a line break keeps the same `manner` object, so that `write` adds it to the text before it
      const inner: Manner = name === 'br' ? outer : { ...outer };
      manners.push(inner);
      if (unread.has(name)) inner.isUnread = true;
      if (inner.isUnread) return;
      if (blocks.has(name)) endLine();
      if (headings.has(name)) inner.isHeading = true;
      const look = lookOf.get(name);
      if (look) inner.looks = [...new Set([...outer.looks, look])];
      if (name === 'a' && isWebLink(attributes.href)) inner.link = attributes.href;
      if (name === 'ul' || name === 'ol') {
        inner.depth += 1;
        inner.list = { last: 0, numbered: name === 'ol' };
      }
      if (name === 'li') mark = outer.list?.numbered ? `${(outer.list.last += 1)}.` : '•';
      if (name === 'br' && open && !open.words.at(-1)?.text.endsWith('\n\n')) write('\n');
      if (name === 'td' || name === 'th') write(' ');
      if (name === 'img' && attributes.src && mayDownload(attributes.src)) {
        endLine();
        found.push({
          kind: 'picture',
          address: attributes.src,
          name: attributes.alt,
          shape: shapeOf(attributes),
          ...place(),
        });
      }
    },
    ontext(text) {
      if (!manner().isUnread) write(text.replace(/\s+/g, ' '));
    },
    onclosetag(name) {
      manners.pop();
      if (blocks.has(name)) endLine();
    },
  });
  for (let read = 0; read < html.length && tags < MOST_TAGS; read += PIECE)
    parser.write(html.slice(read, read + PIECE));
  parser.end();
  endLine();
  return found;
}

/** Shows a seller's HTML with the app's own texts and pictures, so no script in it can run. */
export default function SellerHtml({ html }: { html: string }) {
  return (
    <View style={styles.blocks}>
      {readHtml(html).map((block, index) => (
        <View key={index} style={styles.block}>
          {block.depth > 0 && (
            <Text color="quiet" style={[styles.mark, { width: STEP * Math.min(block.depth, DEEPEST) }]}>
              {block.mark}
            </Text>
          )}
          {block.kind === 'picture' ? (
            <Touchable
              accessibilityRole="imagebutton"
              accessibilityLabel={block.name}
              onPress={() => showPicture(block.address)}
              style={[styles.picture, { aspectRatio: block.shape }]}
            >
              <Picture address={block.address} fit="contain" style={StyleSheet.absoluteFill} />
            </Touchable>
          ) : (
            <Text style={styles.text}>
              {block.words.map(({ text, manner: { looks: own, link } }, place) => (
                <Text
                  key={place}
                  kind={block.isHeading ? 'title' : 'message'}
                  color={link ? 'brand' : undefined}
                  accessibilityRole={link ? 'link' : undefined}
                  onPress={link ? () => void openOutside(link) : undefined}
                  style={[own.map((look) => looks[look]), link !== undefined && looks.underlined]}
                >
                  {text}
                </Text>
              ))}
            </Text>
          )}
        </View>
      ))}
    </View>
  );
}

/** The indent for each level of a list, and the most levels that are indented. */
const STEP = 24;
const DEEPEST = 4;

const styles = StyleSheet.create({
  blocks: { gap: spacing.small },
  block: { flexDirection: 'row' },
  mark: { textAlign: 'right', paddingRight: spacing.small },
  text: { flex: 1 },
  picture: { flex: 1, borderRadius: radius.card, overflow: 'hidden' },
});
