/*
 * Takes a member out of each store in turn: shared traces first, the record and sessions last.
 */
import {profileFolder} from '../media/UploadedMedia';
import type {WorldMember} from './members';
import type {World} from './World';

/** Deletes an account with everything that others could still find of it. */
export const removeMember = (world: World, member: WorldMember) => {
  const {id} = member;
  world.dialogs.forget(id);
  world.feed.forget(id);
  world.relations.forget(id);
  for (const partner of member.partners) {
    world.members.get(partner)?.partners.delete(id);
  }
  // Tokens are matched to their owner through the sessions, so this loop has to run before
  // closeAll ends them.
  for (const [device, token] of world.deviceTokens) {
    if (world.sessions.memberOf(token) === id) {
      world.deviceTokens.delete(device);
    }
  }
  for (const {basename} of member.files) {
    world.media.delete(profileFolder(id), basename);
  }
  world.members.delete(id);
  world.sessions.closeAll(id);
};
