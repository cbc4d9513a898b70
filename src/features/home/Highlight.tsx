import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Running } from '@/core/ui/animation';
import { ScrollView } from '@/core/ui/scroll/ScrollView';
import { sideways } from '@/core/ui/scroll/sideways';
import { Text } from '@/core/ui/Text';
import { spacing, useColors } from '@/core/ui/theme';

const SECONDS_A_SCREEN = 7;
const SECONDS_A_LETTER = 0.1;

/** What the business wants everybody to know today, in one running line. */
export function Highlight({ message }: { message: string }) {
  const { highlight } = useColors();
  const { width } = useWindowDimensions();
  // the message is there twice: when the first copy has left the screen, the second lies where the first began
  const line = (copy: boolean) => (
    <View style={[styles.line, { minWidth: width }]} aria-hidden={copy}>
      <Text kind="strong" color="danger" numberOfLines={1}>
        {message}
      </Text>
    </View>
  );
  return (
    <ScrollView {...sideways} scrollEnabled={false} style={[styles.strip, { backgroundColor: highlight }]}>
      <Running seconds={SECONDS_A_SCREEN + message.length * SECONDS_A_LETTER} style={styles.running}>
        {line(false)}
        {line(true)}
      </Running>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  running: { flexDirection: 'row', minHeight: 40 },
  line: { justifyContent: 'center', paddingHorizontal: spacing.large },
});
