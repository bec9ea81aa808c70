import type {MediaItem} from '@/api/adapters';
import {isRecord, mergeTrees} from '@/core/config/mergeTrees';

/** A file of the signed-in member; `created` is a date text. */
export type OwnMediaItem = MediaItem & {created?: string};

export type MediaState = {media?: OwnMediaItem[]};

export const initialMediaState = (): MediaState => ({media: undefined});

/** A file that was just uploaded comes first; of a known one the given fields are replaced. */
export const withItem = ({media = []}: MediaState, item: OwnMediaItem): MediaState => {
  const isKnown = media.some(({basename}) => basename === item.basename);
  return {
    media: isKnown
      ? media.map(other =>
          other.basename === item.basename && isRecord(other)
            ? (mergeTrees(other, item) as OwnMediaItem)
            : other,
        )
      : [{...item}, ...media],
  };
};

export type TagOfItem = {basename: string; tag: string};

const withTags = (
  {media = []}: MediaState,
  basename: string,
  change: (tags: string[]) => string[],
): MediaState => ({
  media: media.map(item =>
    item.basename === basename ? {...item, tags: change(item.tags ?? [])} : item,
  ),
});

const without = (tags: string[], tag: string) => tags.filter(other => other !== tag);

export const withItemTag = (state: MediaState, change: TagOfItem | undefined) =>
  change
    ? withTags(state, change.basename, tags => [...without(tags, change.tag), change.tag])
    : state;

export const withoutItemTag = (state: MediaState, change: TagOfItem | undefined) =>
  change ? withTags(state, change.basename, tags => without(tags, change.tag)) : state;

/** Of this kind only the named files are left; the order stays until the next load. */
export const onlyThese =
  (kind: 'image' | 'video') =>
  (state: MediaState, basenames: string[] | undefined): MediaState => {
    const kept = new Set(basenames);
    return basenames
      ? {
          media: (state.media ?? []).filter(
            ({mediatype, basename}) => !mediatype.startsWith(kind) || kept.has(basename),
          ),
        }
      : state;
  };
