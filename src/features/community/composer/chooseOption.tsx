import { ScrollView, StyleSheet, View } from 'react-native';

import { path, type Path } from '@/core/api/path';
import type { Reader } from '@/core/api/record';
import { useTexts, type TextKey } from '@/core/i18n/texts';
import { known } from '@/core/text';
import { showSheet } from '@/core/ui/dialogs/overlay';
import { Icon, IconButton } from '@/core/ui/Icon';
import type { IconName } from '@/core/ui/icons';
import { ApiContentView } from '@/core/ui/loading/ApiContentView';
import { Text } from '@/core/ui/Text';
import { spacing, useColors, type ColorName } from '@/core/ui/theme';
import { Touchable } from '@/core/ui/Touchable';
import { privacyIcon } from '../privacyIcon';
import { PostCategoryResponse, PrivacyOptionResponse } from '../records';
import type { Option } from './drafts';

type Row = Option & { icon: IconName; note?: string };
type Question<Answer> = {
  title: TextKey;
  path: Path;
  reader: Reader<Answer>;
  rows: (answer: Answer) => Row[];
  /** Offers to choose nothing. */
  none?: TextKey;
};

const privacy: Question<{ data: { label?: string; value?: string; description?: string }[] }> = {
  title: 'select_privacy',
  path: path`community-post/privacy-lists`,
  reader: PrivacyOptionResponse,
  rows: ({ data }) =>
    data.map(({ label, value, description }) => ({
      value: known(value),
      label: known(label),
      note: known(description),
      icon: privacyIcon(value),
    })),
};
const category: Question<{ data: { category_id?: string; category_name?: string }[] }> = {
  title: 'select_category',
  path: path`community-post/post-category-list`,
  reader: PostCategoryResponse,
  rows: ({ data }) =>
    data.map(({ category_id: id, category_name: name }) => ({ value: known(id), label: known(name), icon: 'tag' })),
  none: 'no_category',
};

function OptionRow({ option, color, onPress }: { option: Row; color?: ColorName; onPress: () => void }) {
  const { line } = useColors();
  return (
    <Touchable onPress={onPress} style={[styles.row, { borderColor: line }]}>
      <Icon name={option.icon} size={20} color={color ?? 'brand'} />
      <View style={styles.grow}>
        <Text kind="strong" color={color}>
          {option.label}
        </Text>
        {!!option.note && <Text kind="label">{option.note}</Text>}
      </View>
    </Touchable>
  );
}

type Props<Answer> = { question: Question<Answer>; close: (option?: Option) => void };

function OptionSheet<Answer>({ question, close }: Props<Answer>) {
  const t = useTexts();
  const { title, none, rows } = question;
  return (
    <View style={styles.sheet}>
      <View style={styles.head}>
        <Text kind="brandTitle" style={styles.grow}>
          {t(title)}
        </Text>
        <IconButton name="down" label={t('close')} onPress={() => close()} />
      </View>
      <ScrollView style={styles.sheet}>
        {none && (
          <OptionRow
            option={{ value: '', label: t(none), icon: 'tag' }}
            color="danger"
            onPress={() => close({ value: '', label: '' })}
          />
        )}
        <ApiContentView path={question.path} reader={question.reader}>
          {(answer) =>
            rows(answer).map((option, index) => (
              <OptionRow
                key={index}
                option={option}
                onPress={() => close({ value: option.value, label: option.label })}
              />
            ))
          }
        </ApiContentView>
      </ScrollView>
    </View>
  );
}

/** Who may see the post. */
export const choosePrivacy = () => showSheet<Option>((close) => <OptionSheet question={privacy} close={close} />);
/** The post's category; an empty one when the writer wants none. */
export const chooseCategory = () => showSheet<Option>((close) => <OptionSheet question={category} close={close} />);

const styles = StyleSheet.create({
  sheet: { flexShrink: 1 },
  head: { flexDirection: 'row', alignItems: 'center' },
  grow: { flex: 1 },
  row: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.medium,
    paddingVertical: spacing.small,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
});
