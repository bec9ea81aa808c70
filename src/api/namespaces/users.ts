/*
 * Builds the requests about members: profile, tags, photos, events, settings, search and file
 * uploads. `user(id)` gathers the helpers below into one object and sends nothing; a request goes
 * out when a verb such as `get` or `put` is called. The helpers are constants declared after
 * `user`, which works because `user` reaches for them only when it is called, once the module has
 * loaded. `http` checks the answer, by its default or by a stricter `isAnswer` given here.
 */
import {isBrowser} from '@/platform/isBrowser';
import {connection} from '../ApiConnection';
import type {UserEventType} from '../enumerations';
import {isFilledList, isRecordWith} from '../expectedAnswers';
import {http, type OnUploadProgress} from '../http';
import {InvalidPath, member, type Path, path} from '../path';
import type {
  ServerAiPreferences,
  ServerFile,
  ServerFilters,
  ServerMember,
  ServerOwnedTag,
  ServerOwnMember,
  ServerPreferences,
  ServerSearchItem,
  ServerUserEvent,
  SpanText,
} from '../records';
import {QUICK_REQUEST_TIME} from '../requestTimes';

type Place = {city: string; state: string; country: string};
/**
 * Holds only the fields to change. Coordinates are text here, while `location.initial` also takes
 * numbers.
 */
type ProfileChange = Partial<{
  name: string;
  birthday: string;
  height: number;
  gender: string;
  latitude: string;
  longitude: string;
  city: string;
  country: string;
}>;
export type EventPage = {omit: number; select: number; orderByExpr?: 'nearLikes'};
type DelayedLike = {userId: string} & Pick<ServerMember, 'name' | 'gender' | 'birthday' | 'media'>;

/**
 * Shared by the reads and the write of interests, so that all of them speak to the server as the
 * same client version.
 */
const INTERESTS = {headers: {'Client-Version': '2'}};
const FILE_LIST = {headers: {accept: 'application/vnd.qzt.filetags+json'}};

/**
 * An empty id and 'default' both mean that no member is known. `get` and `patch` of the profile
 * then hand `http` an `InvalidPath`, and the promise rejects before anything is sent.
 */
const withoutId = (id: string) => !id || id === 'default';

/** Every request about one member. */
export const user = (id: string) => ({
  ...profile(id),
  tags: tags(id),
  owned: {
    tags: {
      get: () => http.get<{ownedTags: ServerOwnedTag[]}>(path`/users/${member(id)}/owned/tags`),
      put: (body: {tag: string; ttl: SpanText}) =>
        http.put(path`/users/${member(id)}/owned/tags`, body),
    },
  },
  // `id` comes first in the path and `other` second, so swapping the two asks about the opposite
  // direction.
  targeted: (other: string) => {
    const address = path`/users/targeted/${member(id)}/${member(other)}/tags`;
    return {
      tags: {
        get: () => http.list<string>(address),
        post: (body: {tag: 'like' | 'blocked'}) => http.post(address, body),
      },
    };
  },
  photos: photos(id),
  videos: {
    put: (basenames: string[]) => http.put(path`/users/${member(id)}/videos`, basenames),
  },
  events: events(id),
  search: search(id),
  ...settings(id),
});

/**
 * Spread first by `user`, so a key added here gives way to one of the same name there: a `tags`
 * here would never be seen.
 */
const profile = (id: string) => ({
  get: () =>
    http.get<ServerMember>(
      withoutId(id) ? new InvalidPath('No member') : path`/users/${member(id)}`,
    ),
  patch: (change: ProfileChange) =>
    http.patch(withoutId(id) ? new InvalidPath('No member') : path`/users/${member(id)}`, change),
  delete: (headers?: Record<string, string>) =>
    http.delete(path`/users/${member(id)}`, undefined, {headers}),
  private: {
    // The date is taken once per call, so repeats of a silent request carry the time of the first.
    // An answer without `id` counts as failed.
    get: () =>
      http.getInsistently<ServerOwnMember>(path`/users/private/${member(id)}`, {
        // A browser sets no date.
        headers: isBrowser ? {} : {date: new Date().toISOString()},
        isAnswer: isRecordWith('id'),
      }),
  },
  devices: {
    post: (devices: {name: string; meta: {value: string}}[]) =>
      http.post(path`/users/${member(id)}/devices`, devices),
  },
  location: {
    initial: {
      put: (place: {latitude: number | string; longitude: number | string}) =>
        http.put(path`/users/${member(id)}/location/initial`, place),
    },
  },
  distance: {
    // The distance between the signed-in member, whose id is read at the call and comes first in
    // the path, and the member of `user(id)`.
    get: () =>
      http.get<{distance: number}>(
        path`/users/${member(connection.userId)}/distance/${member(id)}`,
      ),
  },
  actions: (kind: string) => ({
    post: (body: {user: string}) => http.post(path`/users/${member(id)}/actions/${kind}`, body),
  }),
  interests: {
    get: () => http.listInsistently<string>(path`/users/${member(id)}/interests`, INTERESTS),
    put: (interests: string[]) =>
      http.put(path`/users/${member(id)}/interests`, interests, INTERESTS),
  },
  // In the path `other` comes before `id`, the reverse of `targeted`.
  commonInterests: (other: string) => ({
    get: () =>
      http.get<{interests: string[]}>(
        path`/users/${member(other)}/common-interests/${member(id)}`,
        INTERESTS,
      ),
  }),
});

/**
 * Spread last by `user`, so a key added here would hide one of the same name there, such as
 * `search`.
 */
const settings = (id: string) => ({
  preferences: {
    put: (preferences: ServerPreferences) =>
      http.put(path`/users/${member(id)}/preferences`, preferences),
    orvel: {
      get: () =>
        http.getInsistently<ServerPreferences>(path`/orvel/users/${member(id)}/preferences`),
      patch: (change: ServerPreferences) =>
        http.patch(path`/orvel/users/${member(id)}/preferences`, change),
    },
  },
  ai: {
    preferences: {
      get: () => http.get<ServerAiPreferences>(path`/ai/users/${member(id)}/preferences`),
      patch: (change: ServerAiPreferences) =>
        http.patch(path`/ai/users/${member(id)}/preferences`, change),
    },
  },
  searchFilters: {
    get: () => http.getInsistently<ServerFilters>(path`/users/${member(id)}/search-filters`),
    /** The first search and every later save wait for it. */
    patch: (filters: ServerFilters) =>
      http.patch(path`/users/${member(id)}/search-filters`, filters, {timeout: QUICK_REQUEST_TIME}),
  },
  searchParams: {
    get: () =>
      http.getInsistently<Record<string, unknown>>(path`/users/${member(id)}/search-params`),
    put: (params: Record<string, unknown>) =>
      http.put(path`/users/${member(id)}/search-params`, params),
  },
});

/** A tag list that holds one element or none. */
const single = (address: Path) => ({
  // An empty list passes, since having no such tag is a normal answer.
  get: () => http.listInsistently<string>(address),
  put: (values: string[]) => http.put(address, values),
});

/**
 * `user(id)` calls this at once, and the addresses handed to `single` are built then; the others
 * are built when their method runs. The full list must have an entry: an empty list or body
 * rejects instead of reading as a member without tags, while the narrower lists may be empty.
 */
const tags = (id: string) => ({
  /** Every account has some. */
  get: () =>
    http.listInsistently<string>(path`/users/${member(id)}/tags`, {isAnswer: isFilledList}),
  put: (tag: string) => http.put(path`/users/${member(id)}/tags/${tag}`, {}),
  delete: (tag: string) => http.delete(path`/users/${member(id)}/tags/${tag}`),
  vowels: {get: () => http.listInsistently<string>(path`/users/${member(id)}/tags/vowels`)},
  experiments: {
    get: () => http.listInsistently<string>(path`/users/${member(id)}/tags/experiments`),
    post: (tag: string) => http.post(path`/users/${member(id)}/tags/experiments/${tag}`, {}),
  },
  campus: {get: () => http.listInsistently<string>(path`/users/${member(id)}/tags/campus`)},
  verification: {
    get: () => http.listInsistently<string>(path`/users/${member(id)}/tags/verification`),
  },
  welcomeBonus: single(path`/users/${member(id)}/tags/welcome.bonus`),
  waitList: single(path`/users/${member(id)}/tags/waitlist`),
  advertising: single(path`/users/${member(id)}/tags/adv.company`),
  appsFlyerId: single(path`/users/${member(id)}/tags/appsflyerId`),
  likes: {
    delayed: {
      get: () => http.get<{users: DelayedLike[]}>(path`/users/${member(id)}/tags/likes/delayed`),
    },
  },
});

const photos = (id: string) => ({
  // An empty body passes here but not for `origin`, which demands the key `files`; `{files: []}`
  // satisfies both.
  get: () => http.get<{files: ServerFile[]}>(path`/users/${member(id)}/photos`, FILE_LIST),
  origin: {
    get: () =>
      http.get<{files: ServerFile[]}>(path`/users/${member(id)}/photos/origin`, {
        ...FILE_LIST,
        isAnswer: isRecordWith('files'),
      }),
  },
  /** The complete, ordered list: the server deletes what is left out. */
  put: (basenames: string[]) => http.put(path`/users/${member(id)}/photos`, basenames),
  tags: (basename: string) => ({
    put: (tag: string) => http.put(path`/users/${member(id)}/photos/${basename}/tags/${tag}`),
    delete: (tag: string) => http.delete(path`/users/${member(id)}/photos/${basename}/tags/${tag}`),
  }),
  verification: {
    put: (body: FormData, onUploadProgress?: OnUploadProgress) =>
      http.upload<string[]>('PUT', path`/users/${member(id)}/verification/photo`, body, {
        onUploadProgress,
      }),
  },
});

/**
 * Only `index` and `get` use the types; `put`, `delete` and `clear` do the same whatever was
 * passed.
 */
const events = (id: string) => (types?: UserEventType | UserEventType[]) => {
  // The outer brackets let one `flat()` serve all three forms: nothing gives "", a single type a
  // gives "+a", and a list of a and b gives "+a+b".
  const wanted = [types ?? []]
    .flat()
    .map(type => `+${type}`)
    .join('');
  // `index` and `get` ask at this same address and differ in the `accept` header and the paging.
  // `index` tests that the key `value` is there, not what it holds, so a count of 0 passes.
  const all = path`/users/${member(id)}/events`;
  return {
    /** How many entries of that type there are. */
    index: () =>
      http.get<{value: number}>(all, {
        isAnswer: isRecordWith('value'),
        query: {types: wanted},
        headers: {accept: 'application/json+vnd.qzt.numeric'},
      }),
    get: ({omit, select, orderByExpr}: EventPage) =>
      http.list<ServerUserEvent>(all, {query: {types: wanted, omit, select, orderByExpr}}),
    put: (event: number | string, body: {stale: true}) =>
      http.put(path`/users/${member(id)}/events/${event}`, body),
    delete: (event: number | string) => http.delete(path`/users/${member(id)}/events/${event}`),
    clear: {orvel: {delete: () => http.delete(path`/users/${member(id)}/events/orvel`)}},
  };
};

/** `query` is the text that the search query's builder has made. */
const search = (id: string) => ({
  orvel: {
    // A text query goes into the address as it stands, so it has to be encoded already and come
    // without its "?"; empty text leaves the question mark out.
    get: (query: string) =>
      http.list<ServerSearchItem>(path`/users/${member(id)}/search/orvel`, {query}),
    delete: () => http.delete(path`/users/${member(id)}/search/orvel`),
    attractive: {
      demo: {
        get: (query: string) =>
          http.list<ServerSearchItem>(path`/users/${member(id)}/search/orvel/attractive/demo`, {
            query,
          }),
      },
    },
    hide: {
      post: (other: string) =>
        http.post(path`/users/${member(id)}/search/orvel/${member(other)}/hide`, {}),
    },
    locations: {
      count: {
        // An empty body passes as a record too, and the answer then has no `locations`.
        get: (query: string) =>
          http.get<{locations: Place[]}>(path`/users/${member(id)}/search/orvel/locations/count`, {
            query,
          }),
      },
    },
    virtual: {
      count: {
        get: () => http.get<{count: number}>(path`/users/${member(id)}/search/orvel/virtual/count`),
      },
    },
  },
  liveActivity: {
    swipe: (other: string) => ({
      post: () =>
        http.post(path`/users/${member(id)}/${member(other)}/search/liveactivity/swipe`, {}),
    }),
  },
});

type NewFiles = {tags?: string[]; onUploadProgress?: OnUploadProgress};

/** Photos and videos of a member; `address` is the member's list of either. */
export const files = {
  // Tags are joined by commas, ['a', 'b'] giving "a,b"; with none, the empty text is turned into
  // undefined. The answer has three forms, a record with `basenames`, one with `basename` or a
  // bare list, and the caller has to handle each.
  post: (address: Path, form: FormData, {tags = [], onUploadProgress}: NewFiles = {}) =>
    http.upload<{basenames?: string[]; basename?: string} | string[]>('POST', address, form, {
      query: {tags: tags.join(',') || undefined},
      onUploadProgress,
    }),
};

/** Options of one filter, by the filter's key. */
export type ServerFilterConfig = Record<
  string,
  {
    title: string;
    isMultiple: boolean;
    /**
     * `meta` and its `description` may each be missing.
     */
    options: {id: string; text: string; meta?: {description?: string}}[];
  }
>;

/** Requests about no member in particular. */
export const users = {
  searchFilters: {
    config: {
      get: () => http.getInsistently<ServerFilterConfig>('/users/search-filters/config/orvel/v1'),
    },
  },
  moderation: {
    stopwords: {get: () => http.get<{stopwords: string[]}>('/users/moderation/stopwords')},
  },
};
