import {isOwnId} from '@/api/adapters';
import {LoadState} from '@/api/enumerations';
import type {PayloadOfEvent} from '@/api/realtime/realtimeEvents';
import type {WsEventType} from '@/api/realtime/wsEventType';

/** Lists of tags, each with a load state of its own. */
export type TagList = 'tags' | 'experimentTags' | 'campusTags' | 'vowels';

/** Of these the member has one or none: absent until it has been loaded, null for none. */
type SingleTag = string | null | undefined;

export type TagsState = {[List in TagList]: string[]} & {
  [List in TagList as `${List}LoadState`]: LoadState;
} & {
  verification: SingleTag;
  waitList: SingleTag;
  welcomeBonusTag: SingleTag;
  advertisingTag: SingleTag;
  appsFlyerIdTag: SingleTag;
};

export const initialTagsState = (): TagsState => ({
  tags: [],
  tagsLoadState: LoadState.Initial,
  experimentTags: [],
  experimentTagsLoadState: LoadState.Initial,
  campusTags: [],
  campusTagsLoadState: LoadState.Initial,
  vowels: [],
  vowelsLoadState: LoadState.Initial,
  verification: null,
  waitList: undefined,
  welcomeBonusTag: null,
  advertisingTag: undefined,
  appsFlyerIdTag: undefined,
});

const joined = (tags: string[], more: string[]) => [...new Set([...tags, ...more])];

export const withChange = (state: TagsState, change: Partial<TagsState> | undefined) =>
  change ?? state;

export const withTag = (state: TagsState, tag: string | undefined): Partial<TagsState> =>
  tag ? {tags: joined(state.tags, [tag])} : state;

export const withoutTag = (state: TagsState, tag: string | undefined): Partial<TagsState> =>
  tag ? {tags: state.tags.filter(other => other !== tag)} : state;

export const withExperimentTag = (state: TagsState, tag: string | undefined): Partial<TagsState> =>
  tag ? {experimentTags: joined(state.experimentTags, [tag])} : state;

type TagChange = PayloadOfEvent<typeof WsEventType.UserTagSet>;

/** Members hold tags for one another too, and hear of each other's: only the own ones count. */
export const ownTagOf = (change: TagChange) =>
  !change['holder-id'] && isOwnId(change['user-id']) ? change.tag : undefined;

const EXPERIMENTS = 'experiments:';
const CAMPUS = 'campus:';

/** At some moments the server sends tags of all kinds in one list, with the kind in front. */
export const withMixedTags = (
  state: TagsState,
  {tags: mixed}: {tags?: string[]},
): Partial<TagsState> => {
  if (!mixed) {
    return state;
  }
  const ofKind = (kind: string) =>
    mixed.filter(tag => tag.startsWith(kind)).map(tag => tag.slice(kind.length));
  return {
    tags: joined(
      state.tags,
      mixed.filter(tag => !tag.startsWith(EXPERIMENTS) && !tag.startsWith(CAMPUS)),
    ),
    experimentTags: joined(state.experimentTags, ofKind(EXPERIMENTS)),
    campusTags: joined(state.campusTags, ofKind(CAMPUS)),
  };
};
