import {type MediaItem, mediaAdapter} from '@/api/adapters';
import type {ServerMember} from '@/api/records';
import {ageFromBirthDate} from '@/core/utilities/ageFromBirthDate';

/** Somebody whom the member likes without their knowing: the server waits for a verification. */
export type DelayedLike = Pick<ServerMember, 'birthday' | 'name' | 'gender'> & {
  userId: string;
  age?: number;
  media: MediaItem[];
};

type ServerDelayedLike = {userId: string} & Pick<
  ServerMember,
  'name' | 'gender' | 'birthday' | 'media'
>;

export const delayedLikesAdapter = (likes: ServerDelayedLike[] | undefined): DelayedLike[] =>
  (likes ?? []).map(({userId, birthday, name, gender, media}) => ({
    userId,
    birthday,
    name,
    gender,
    age: ageFromBirthDate(birthday),
    media: mediaAdapter(media),
  }));
