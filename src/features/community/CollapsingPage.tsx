import { useState, type ReactElement } from 'react';
import { View, type LayoutChangeEvent } from 'react-native';

import { Page } from '@/core/page/Page';
import { PagedList } from '@/core/page/PagedList';
import type { PagedListState } from '@/core/page/usePagedList';
import { PostListPlaceholder } from './feed/PostListPlaceholder';

/** The person or group that the page is about. */
export type Frame = {
  /** Shown in the title bar once the head has scrolled out of sight. */
  title: string;
  picture: string | undefined;
  /** Scrolls with the posts. */
  head: ReactElement;
};
type Props<Item, Answer> = Frame & {
  list: PagedListState<Item, Answer>;
  renderItem: (item: Item) => ReactElement;
  emptyView?: ReactElement;
};

/** The page of a person or a group: a large head above a list of posts. */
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
