import { SharedCard } from '@/core/ui/SharedCard';
import { Text } from '@/core/ui/Text';
import type { CommunityPost } from '../records';

type Props = { post: CommunityPost; /** On the page of its group. */ inGroup?: boolean };

/** One post in a list of them. */
export function PostCard({ post }: Props) {
  return (
    <SharedCard>
      <Text>{post.description}</Text>
    </SharedCard>
  );
}
