/*
 * Keeps invitation codes in memory and turns a used code into a link between two members. A code
 * starts without a guest, and accepting it fills that in once, which from then on bars withdrawal
 * and a second use. For partner codes the link also stands in both members' partner sets, so
 * accepting and unlinking change the invitation and those sets together.
 */
import {randomBytes} from 'node:crypto';
import {InviteCodeType, UserTagType} from '@/api/enumerations';
import {WsEventType} from '@/api/realtime/wsEventType';
import type {ServerInvite} from '@/api/records';
import {conflict, notFound} from '../errors';
import type {WorldMember} from './members';
import type {World} from './World';

type Invite = {code: string; type: InviteCodeType; inviter: string; guest?: string};

/** Invitation codes: partners become linked by them, students bring fellow students. */
export class Invites {
  private readonly invites = new Map<string, Invite>();

  constructor(private readonly world: World) {}

  create(
    inviter: WorldMember,
    type: InviteCodeType,
    code = randomBytes(5).toString('hex'),
  ): string {
    this.invites.set(code, {code, type, inviter: inviter.id});
    return code;
  }

  /** The codes that a member has handed out, and those that made them somebody's partner. */
  listOf(member: WorldMember, types: InviteCodeType[]): ServerInvite[] {
    return [...this.invites.values()].flatMap(({code, type, inviter, guest}) => {
      const isInviter = inviter === member.id;
      const isPartner = type === InviteCodeType.Partner && guest === member.id;
      // Partner codes are listed for both sides, student codes only for the one who handed them
      // out.
      if (!types.includes(type) || !(isInviter || isPartner)) {
        return [];
      }
      const userId = isInviter ? guest : inviter;
      // Nobody has used the code yet, so there is no other side to name. Once it is used, the
      // entry names the other member, and it drops out of the list if that member no longer
      // exists.
      if (userId === undefined) {
        return {code};
      }
      return this.world.members.has(userId)
        ? {code, userId, isVerifiedByModerator: this.hasPassed(userId)}
        : [];
    });
  }

  withdraw(inviter: WorldMember, code: string, type: InviteCodeType) {
    const invite = this.find(code, type);
    // Somebody else's code gives the same error as an unknown one, so the answer does not reveal
    // that it exists.
    if (invite.inviter !== inviter.id) {
      throw notFound('code');
    }
    if (invite.guest !== undefined) {
      throw conflict('code', 'This invitation has been accepted already.');
    }
    this.invites.delete(code);
  }

  isAvailable(guest: WorldMember, inviter: string, code: string, type: InviteCodeType) {
    const invite = this.invites.get(code);
    return (
      invite?.type === type &&
      invite.inviter === inviter &&
      invite.guest === undefined &&
      inviter !== guest.id
    );
  }

  accept(guest: WorldMember, code: string, type: InviteCodeType) {
    const invite = this.find(code, type);
    const inviter = this.world.member(invite.inviter);
    const isPartnerAlready = type === InviteCodeType.Partner && guest.partners.has(inviter.id);
    // All refusals come before the first change, so a failed attempt leaves the invitation and
    // both members as they were.
    if (inviter === guest || invite.guest !== undefined || isPartnerAlready) {
      throw conflict('code', 'This invitation cannot be used any more.');
    }
    invite.guest = guest.id;
    this.world.setTag(guest, UserTagType.InviteApplied);
    if (type === InviteCodeType.Students) {
      this.world.send(inviter.id, WsEventType.StudentInviteCodeApplied);
    }
    if (type === InviteCodeType.Partner) {
      // Both sets are filled before either member is told, so a client that reacts to the event
      // finds the link in place.
      guest.partners.add(inviter.id);
      inviter.partners.add(guest.id);
      for (const {id} of [inviter, guest]) {
        this.world.send(id, WsEventType.PartnerInviteCodeApplied, {
          'user-id': guest.id,
          'holder-id': inviter.id,
        });
      }
    }
  }

  /**
   * Ends what a code links, whoever of the two asks. Somebody who was sent a code and declines
   * removes it before it was used.
   */
  unlink(me: WorldMember, other: string, code: string, type: InviteCodeType) {
    const {inviter, guest} = this.find(code, type);
    // The second case also covers declining: with no guest yet, whoever holds the code may remove
    // it by naming its inviter.
    const isBetween =
      (inviter === me.id && guest === other) ||
      (inviter === other && (guest === me.id || guest === undefined));
    if (!isBetween) {
      throw notFound('code');
    }
    this.invites.delete(code);
    if (type === InviteCodeType.Partner) {
      // An unused code never made the two partners, so there is nothing to undo, yet both still
      // hear of the removal.
      if (guest !== undefined) {
        me.partners.delete(other);
        this.world.members.get(other)?.partners.delete(me.id);
      }
      this.world.send(me.id, WsEventType.PartnerInviteCodeRemoved);
      this.world.send(other, WsEventType.PartnerInviteCodeRemoved);
    }
  }

  private find(code: string, type: InviteCodeType): Invite {
    const invite = this.invites.get(code);
    if (invite?.type !== type) {
      throw notFound('code');
    }
    return invite;
  }

  /**
   * A verified selfie is not enough, since a member on the waiting list can be verified and still
   * carry the unapproved tag. An id without a member counts as not passed.
   */
  private hasPassed(id: string) {
    const guest = this.world.members.get(id);
    return guest?.verification === 'verified' && !guest.tags.has(UserTagType.Unapproved);
  }
}
