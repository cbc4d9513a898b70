import { orDash } from '@/core/text';
import { Section } from '@/core/ui/Section';
import { SharedCard } from '@/core/ui/SharedCard';
import { Text } from '@/core/ui/Text';

/** Who pays, or who is paid: name, phone and what else is known. */
export const Party = ({ title, lines }: { title: string; lines: (string | undefined)[] }) => (
  <Section title={title}>
    <SharedCard flush>
      {lines.map((line, index) => (
        <Text key={index} kind={index === 0 ? 'strong' : 'value'} selectable>
          {orDash(line)}
        </Text>
      ))}
    </SharedCard>
  </Section>
);
