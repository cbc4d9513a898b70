import { randomUUID } from 'expo-crypto';
import { create } from 'zustand';

import {
  inJson,
  integer,
  listOf,
  optional,
  read,
  record,
  text,
  textForm,
  truth,
  type RecordOf,
} from '@/core/api/record';
import type { PickedFile } from '@/core/device/files';
import { reportError } from '@/core/device/reports';
import { useKnownProfile } from '@/core/session/profile';
import { mayBeStored, settle, type Subject } from '@/core/session/unanswered';
import { CommunityPost } from '../records';
import { dropFilesBut, dropFolder, dropUnfinished, findFile, keepFile, readNotes, writeNote } from './draftFiles';

const Option = record({ value: textForm, label: textForm });
export type Option = RecordOf<typeof Option>;

const content = {
  /** The post that is changed; a new one has none. */
  post: optional(CommunityPost),
  group: optional(record({ id: textForm, name: textForm, isPrivate: truth })),
  description: textForm,
  /** Only what the writer has chosen. */
  privacy: optional(Option),
  category: optional(Option),
  /** What is taken out of the post that is changed, by its id. */
  removedPhotos: listOf(textForm),
  removedVideos: listOf(textForm),
  removedClip: text,
};

const KeptFile = record({
  /** Its name in the draft's own folder. */
  place: textForm,
  name: textForm,
  type: textForm,
  size: integer,
  /** Where the video host has it, once it is there. */
  hosted: text,
});
export type KeptFile = RecordOf<typeof KeptFile>;

/** A post that is to be sent. It lies on the phone until the service has it, or the writer drops it. */
const Draft = record({
  ...content,
  id: textForm,
  /** By the id of the profile: nobody else who signs in here sees it or sends it. */
  writer: textForm,
  photos: listOf(KeptFile),
  videos: listOf(KeptFile),
  clip: optional(KeptFile),
  /** What was said when it could not be sent. */
  failure: text,
});
export type Draft = RecordOf<typeof Draft>;

export type ChosenFile = PickedFile & { /** It lies in the draft already. */ kept?: KeptFile };
/** A post while it is being written. */
export type Writing = RecordOf<ReturnType<typeof record<typeof content>>> & {
  /** The draft that is changed. */
  draft?: Draft;
  photos: ChosenFile[];
  videos: ChosenFile[];
  clip?: ChosenFile;
};

/** A draft that is to be sent, and what ends its upload. */
type Queued = { id: string; run: AbortController };

type Drafts = {
  drafts: Draft[];
  /** The first is on its way. */
  queue: Queued[];
  /** The search for those that were left when the app ended. */
  search?: Promise<void>;
};
export const useDrafts = create<Drafts>(() => ({ drafts: [], queue: [] }));

export const findDraft = (id: string) => useDrafts.getState().drafts.find((draft) => draft.id === id);
/** The change of a post that has not got there yet. */
export const findChangeOf = ({ id }: CommunityPost) => useDrafts.getState().drafts.find(({ post }) => post?.id === id);
export const isOnItsWay = (id: string) => useDrafts.getState().queue.some((queued) => queued.id === id);

const withDraft = (draft: Draft) =>
  useDrafts.setState(({ drafts }) => ({
    drafts: drafts.some(({ id }) => id === draft.id)
      ? drafts.map((one) => (one.id === draft.id ? draft : one))
      : [...drafts, draft],
  }));

/** Changes what is known of a draft, here and on the phone. */
export function changeDraft(id: string, change: (draft: Draft) => Partial<Draft>) {
  const draft = findDraft(id);
  if (!draft) return;
  const changed = { ...draft, ...change(draft) };
  withDraft(changed);
  writeNote(id, JSON.stringify(changed)).catch(reportError);
}

/** Those whose files are being copied. */
const beingKept = new Set<string>();

/** Puts what was written on the phone, with all its files. Fails when there is no room. */
export async function keepDraft({ draft, ...writing }: Writing, writer: string): Promise<Draft> {
  const id = draft?.id ?? randomUUID();
  beingKept.add(id);
  const keep = async (file: ChosenFile): Promise<KeptFile> => {
    const { name, type, size } = file;
    return file.kept ?? { place: await keepFile(id, file), name, type, size, hosted: undefined };
  };
  try {
    const kept: Draft = {
      ...writing,
      id,
      writer,
      photos: await Promise.all(writing.photos.map(keep)),
      videos: await Promise.all(writing.videos.map(keep)),
      clip: writing.clip && (await keep(writing.clip)),
      failure: undefined,
    };
    await writeNote(id, JSON.stringify(kept));
    withDraft(kept);
    const needed = [...kept.photos, ...kept.videos, ...(kept.clip ? [kept.clip] : [])];
    dropFilesBut(
      id,
      needed.map(({ place }) => place),
    ).catch(reportError);
    return kept;
  } catch (error) {
    if (!draft) await dropFolder(id).catch(reportError);
    throw error;
  } finally {
    beingKept.delete(id);
  }
}

/** A file of a draft, as it was chosen; nothing when it has gone from the phone. */
export async function fileOf({ id }: Draft, kept: KeptFile): Promise<ChosenFile | undefined> {
  const { place, name, type, size } = kept;
  const found = await findFile(id, place);
  return found && { ...found, name, type, size, kept };
}

/** For a writer who goes on with a draft, without the files that have gone from the phone. */
export async function reopen(draft: Draft): Promise<Writing> {
  const open = async (files: KeptFile[]) => {
    const found = await Promise.all(files.map((file) => fileOf(draft, file)));
    return found.filter((file) => file !== undefined);
  };
  return {
    ...draft,
    draft,
    photos: await open(draft.photos),
    videos: await open(draft.videos),
    clip: draft.clip && (await open([draft.clip]))[0],
  };
}

/** What is noted while the service has not answered. */
export const subjectOf = ({ id }: Pick<Draft, 'id'>): Subject => ({ about: ['post', id] });
/** Whether the post may have got there, though no answer said so. */
export const mayBeThere = (draft: Draft) => mayBeStored(subjectOf(draft));

/** Deletes a draft with its files. */
export function dropDraft(id: string) {
  useDrafts.setState(({ drafts }) => ({ drafts: drafts.filter((draft) => draft.id !== id) }));
  settle(subjectOf({ id }));
  dropFolder(id).catch(reportError);
}

async function readDrafts() {
  await dropUnfinished((draft) => beingKept.has(draft)).catch(reportError);
  const found = (await readNotes()).flatMap((note) => read(inJson(Draft), note) ?? []);
  // one that has been written meanwhile is newer
  useDrafts.setState(({ drafts }) => ({
    drafts: [...found.filter(({ id }) => !drafts.some((draft) => draft.id === id)), ...drafts],
  }));
}

/** Finds the drafts that were left when the app ended: once, whoever needs them first. */
export function findDrafts(): Promise<void> {
  const search = useDrafts.getState().search ?? readDrafts().catch(reportError);
  useDrafts.setState({ search });
  return search;
}

/** The reader's own drafts, in a group only those for it. */
export function useOwnDrafts(group?: string): Draft[] {
  const reader = useKnownProfile('customer')?.uuid;
  const drafts = useDrafts((state) => state.drafts);
  return drafts.filter((draft) => draft.writer === reader && (group === undefined || draft.group?.id === group));
}
