import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useRowInUse } from '@/core/page/useRowInUse';
import { Text } from '@/core/ui/Text';
import { spacing, useWindow } from '@/core/ui/theme';
import { Touchable } from '@/core/ui/Touchable';

/** Myanmar marks above and below a letter take no width. Myanmar and Chinese letters are wider than Latin ones. */
const MARKS = /[\u102b-\u103e\u1056-\u1059\u105e-\u1060\u1062-\u1064\u1067-\u106d\u1071-\u1074\u1082-\u108d]/g;
const WIDE = /[\u1000-\u109f\u2e80-\u9fff\uff00-\uffef]/g;
/** The smallest width of a letter, as a share of the font size. */
const [NARROW_LETTER, WIDE_LETTER] = [0.42, 0.8];
const FONT_SIZE = 15;
/** The width of the card's margins and padding. */
const BESIDE = 44;
/** More letters than the folded lines hold on any screen. */
const ENOUGH = 2000;

/**
 * Whether a text surely needs more than `lines`, estimated from its letters. Measuring it would render each row of a list
 * twice and make the list jump. A text that is only a little too long is therefore not folded.
 */
function isLonger(text: string, lines: number, width: number) {
  const linesOf = (paragraph: string) => {
    const letters = paragraph.replace(MARKS, '');
    const wide = letters.match(WIDE)?.length ?? 0;
    return Math.max(1, Math.ceil(((letters.length - wide) * NARROW_LETTER + wide * WIDE_LETTER) / width));
  };
  return text.split('\n').reduce((sum, paragraph) => sum + linesOf(paragraph), 0) > lines;
}

const asItIs = (text: string) => text;

type Props = {
  /** The id of the post or comment. A list reuses this component for other items, which must be folded again. */
  id: string;
  text: string;
  lines: number;
  /** Replaces the estimate, if another rule decides which texts are folded. */
  isLong?: boolean;
  /** Called by "Show More", instead of unfolding the text. */
  onMore?: () => void;
  /** Renders the links in a text. It only gets the part that shows, since a long text may hold thousands of links. */
  children?: (text: string) => ReactNode;
};

/** A text that shows its first lines until the user presses "Show More". */
export function FoldedText({ id, text, lines, isLong, onMore, children = asItIs }: Props) {
  const { width, fontScale } = useWindow();
  const [unfolded, setUnfolded] = useState<string>();
  const isWhole = unfolded === id;
  useRowInUse(isWhole);
  const folds = isLong ?? isLonger(text, lines, (width - BESIDE) / (FONT_SIZE * fontScale));
  if (!folds) return <Text>{children(text)}</Text>;
  return (
    <View>
      <Text numberOfLines={isWhole ? undefined : lines}>{children(isWhole ? text : text.slice(0, ENOUGH))}</Text>
      <Touchable
        hitSlop={spacing.small}
        onPress={onMore ?? (() => setUnfolded(isWhole ? undefined : id))}
        style={styles.more}
      >
        <Text kind="strong" color="info">
          {isWhole ? '...Show Less' : 'Show More'}
        </Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({ more: { alignSelf: 'flex-start', minHeight: 28, justifyContent: 'center' } });
