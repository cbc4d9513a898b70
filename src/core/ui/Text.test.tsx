import { render, screen } from '@testing-library/react-native';

import { Text } from './Text';
import { LookContext } from './theme';

const word = 'ဖြန့်ဖြူး ';
const marked = 'ဖြ\u200cန့်\u200bဖြူး ';

test.each([
  ['a long paragraph', word.repeat(20), marked.repeat(20), <Text key="0">{word.repeat(20)}</Text>],
  [
    'a text with another one inside',
    `${word}* ${word}`,
    `${marked}* ${marked}`,
    <Text key="0">
      {word}* <Text>{word}</Text>
    </Text>,
  ],
])('no line ends within a Myanmar syllable, and a screen reader gets plain words: %s', (_, spoken, drawn, text) => {
  render(<LookContext value={{ language: 'uni', isDark: false, isRoomy: false }}>{text}</LookContext>);
  expect(screen.getByLabelText(spoken.trim())).toHaveTextContent(drawn.trim());
});
