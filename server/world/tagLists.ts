/*
 * Flattens a member's tags for events and changes two single-valued ones, welcome bonus and
 * advertising; each change is stored first and then sent to that member as a replacement list.
 */
import {type AdvertisingTag, WelcomeBonusTag} from '@/api/enumerations';
import {WsEventType} from '@/api/realtime/wsEventType';
import type {WorldMember} from './members';
import type {World} from './World';

/** All tags in one list, as some events carry them. */
export const allTags = ({tags, experiments, campus}: WorldMember) => [
  ...tags,
  ...experiments.map(tag => `experiments:${tag}`),
  ...campus.map(tag => `campus:${tag}`),
];

export const setWelcomeBonus = (world: World, member: WorldMember, tag?: WelcomeBonusTag) => {
  // Has to be read before the assignment below: a bonus that is already Received sends the event
  // again but no second mail.
  const isAccepted = tag === WelcomeBonusTag.Received && member.welcomeBonus !== tag;
  member.welcomeBonus = tag;
  world.send(member.id, WsEventType.UserWelcomeBonusTagReplaced, {tags: tag ? [tag] : []});
  if (isAccepted) {
    world.mail(member, 'Your welcome bonus');
  }
};

export const setAdvertising = (
  world: World,
  member: WorldMember,
  tag?: AdvertisingTag | string,
) => {
  member.advertising = tag;
  world.send(member.id, WsEventType.UserAdvertisingTagReplaced, {tags: tag ? [tag] : []});
};
