import { useState, type ReactElement } from 'react';
import { View, type LayoutChangeEvent } from 'react-native';

import { Page } from '@/core/page/Page';
import { PagedList } from '@/core/page/PagedList';
import type { PagedListState } from '@/core/page/usePagedList';
import { PostListPlaceholder } from './feed/PostListPlaceholder';

/** Whose page it is. */
export type Frame = {
  /** Stands in the bar once the head has scrolled away. */
  title: string;
  picture: string | undefined;
  /** Scrolls away above the rows. */
  head: ReactElement;
};
type Props<Item, Answer> = Frame & {
  list: PagedListState<Item, Answer>;
  renderItem: (item: Item) => ReactElement;
  emptyView?: ReactElement;
};

/** The page of a person or a group: a large head, and below it what was posted there. */
export function CollapsingPage<Item, Answer>({ title, picture, head, list, ...rows }: Props<Item, Answer>) {
  const [height, setHeight] = useState(Infinity);
  const [isAway, setIsAway] = useState(false);
  return (
    <Page title={isAway ? title : ''} picture={isAway ? picture : undefined} scroll={false} padded={false}>
      <PagedList
        list={list}
        header={
          <View onLayout={({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height)}>{head}</View>
        }
        loadingView={<PostListPlaceholder />}
        onScroll={(offset) => setIsAway(offset > height * 0.6)}
        {...rows}
      />
    </Page>
  );
}
