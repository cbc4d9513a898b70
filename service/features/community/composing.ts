import { PlainAnswer } from '@/core/api/record';
import { PostDetailResponse } from '@/features/community/records';
import { fieldErrors, notFound, ok, refuse, takes, time, words, type Asked, type Feature } from '../../kit';
import { aboutPost, inform } from './news';
import { isPrivacy } from './options';
import { isMember, postWith } from './relations';
import { mayDelete, postRow } from './rows';
import { communityOf, nextId, type Post } from './state';
import { isHosted } from './videoHost';

const MEGABYTE = 1_000_000;
const MOST_PHOTOS = 10;
const MOST_VIDEOS = 2;

/** Writing, changing and deleting posts; liking and saving them. */
export const composing: Feature = ({ post, keep, people }) => {
  /** The media in a sent form. */
  const added = ({ files, lists }: Pick<Asked, 'files' | 'lists'>): Post['media'] => [
    ...(lists['videos[]'] ?? []).map((uri) => ({ kind: 'video' as const, id: nextId(people), uri })),
    ...(files['photos[]'] ?? []).map((file) => ({ kind: 'photo' as const, id: nextId(people), address: keep(file) })),
    ...(files.audio ?? []).map((file) => ({ kind: 'clip' as const, id: nextId(people), address: keep(file) })),
  ];
  /** Why a post cannot be stored, or undefined. */
  const refusal = ({ text, media }: Pick<Post, 'text' | 'media'>, { files }: Pick<Asked, 'files'>) => {
    const count = (kind: string) => media.filter((medium) => medium.kind === kind).length;
    if ((files['photos[]'] ?? []).some(({ size }) => size > 5 * MEGABYTE))
      return fieldErrors({
        photos: words('Each photo must be smaller than 5 MB.', 'ဓာတ်ပုံတစ်ပုံလျှင် 5 MB ထက် ငယ်ရပါမည်။', '每张照片须小于 5 MB。'),
      });
    if (count('photo') > MOST_PHOTOS || count('video') > MOST_VIDEOS)
      return fieldErrors({
        photos: words('10 photos and 2 videos at most.', 'ဓာတ်ပုံ ၁၀ ပုံနှင့် ဗီဒီယို ၂ ခုသာ ရပါသည်။', '最多 10 张照片和 2 个视频。'),
      });
    if (media.some((medium) => medium.kind === 'video' && !isHosted(people, medium.uri)))
      return fieldErrors({
        videos: words('This video was not uploaded.', 'ဤဗီဒီယိုကို မတင်ရသေးပါ။', '该视频尚未上传。'),
      });
    if (!text.trim() && media.length === 0)
      return fieldErrors({
        description: words('Please write something.', 'တစ်ခုခု ရေးပေးပါ။', '请写点什么。'),
      });
    return undefined;
  };

  post('community-post/store', PlainAnswer, (asked) => {
    const { signedIn, fields } = asked;
    const by = signedIn();
    takes(fields, ['description?', 'privacy?', 'group_id?', 'category_id?']);
    if (by.profile?.is_community_post === false)
      return refuse(words('You may not write posts.', 'သင် ပို့စ်ရေးခွင့် မရှိပါ။', '您无权发帖。'), 'send-request');
    const { posts, groups } = communityOf(people);
    const group = groups.find(({ id }) => String(id) === fields.group_id);
    if (fields.group_id && !(group && isMember(group, by)))
      return refuse(words('You are not a member of this group.', 'သင်သည် ဤအဖွဲ့၏ အဖွဲ့ဝင် မဟုတ်ပါ။', '您不是该群成员。'));
    const { description: text = '', privacy } = fields;
    const media = added(asked);
    const refused = refusal({ text, media }, asked);
    if (refused) return refused;
    posts.unshift({
      id: nextId(people),
      by,
      text,
      at: time(),
      privacy: isPrivacy(privacy) ? privacy : 'public',
      group,
      category: fields.category_id || undefined,
      media,
      likers: new Set(),
      savers: new Set(),
      comments: [],
    });
    return ok(undefined, { message: words('Your post is published.', 'သင့်ပို့စ်ကို တင်ပြီးပါပြီ။', '帖子已发布。') });
  });

  post('community-post/update/:id', PlainAnswer, (asked) => {
    const { signedIn, fields, params } = asked;
    const by = signedIn();
    takes(fields, [
      'description?',
      'privacy?',
      'group_id?',
      'category_id?',
      'deletephotos?',
      'deletevideos?',
      'deleteaudio?',
    ]);
    const changed = communityOf(people).posts.find(({ id }) => String(id) === params.id);
    if (changed?.by !== by) return notFound;
    if (fields.group_id && fields.group_id !== String(changed.group?.id))
      return refuse(words('The post is not in this group.', 'ပို့စ်သည် ဤအဖွဲ့တွင် မရှိပါ။', '帖子不在该群中。'));
    // the app sends the ids of photos joined by commas, and at most one video and one voice clip
    const gone = [...(fields.deletephotos ?? '').split(','), fields.deletevideos, fields.deleteaudio];
    const media = [...changed.media.filter(({ id }) => !gone.includes(String(id))), ...added(asked)];
    const text = fields.description ?? changed.text;
    const refused = refusal({ text, media }, asked);
    if (refused) return refused;
    Object.assign(changed, { text, media });
    if (isPrivacy(fields.privacy)) changed.privacy = fields.privacy;
    if (fields.category_id !== undefined) changed.category = fields.category_id || undefined;
    return ok(undefined, { message: words('Your post is changed.', 'သင့်ပို့စ်ကို ပြင်ဆင်ပြီးပါပြီ။', '帖子已修改。') });
  });

  post('community-post/delete/:id', PlainAnswer, ({ signedIn, params }) => {
    const reader = signedIn();
    const { posts } = communityOf(people);
    const index = posts.findIndex((one) => String(one.id) === params.id && mayDelete(one, reader));
    if (index < 0) return notFound;
    posts.splice(index, 1);
    return ok();
  });

  for (const [action, whose] of [
    ['like', 'likers'],
    ['save-post', 'savers'],
  ] as const)
    for (const on of [true, false])
      post(`community-post/${on ? '' : 'un'}${action}/:id`, PostDetailResponse, ({ signedIn, params }) => {
        const reader = signedIn();
        const marked = postWith(people, reader, params.id);
        if (!marked) return notFound;
        if (on) marked[whose].add(reader);
        else marked[whose].delete(reader);
        if (on && action === 'like')
          inform(people, { to: marked.by, by: reader, what: 'postLiked', said: marked.text, about: aboutPost(marked) });
        return ok(postRow(marked, reader));
      });
};
