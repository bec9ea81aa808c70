import {UserTagType, type VerificationTag, type WaitListTag} from '@/api/enumerations';
import {WsEventType} from '@/api/realtime/wsEventType';
import type {WorldMember} from './members';
import type {World} from './World';

const VERIFICATION_TAKES = 3_000;
const REVIEW_TAKES = 15_000;

/** A tester chooses the outcome by a word in the address: "me+hold@orvel.test". */
const asksFor = (member: WorldMember, outcome: 'declined' | 'hold' | 'required') =>
  member.email?.includes(`+${outcome}`) ?? false;

/** What moderators decide: the selfie of a new member, and a man's place on the waiting list. */
export class Reviews {
  private readonly refusedSelfies = new Set<string>();

  constructor(private readonly world: World) {}

  /** The member has sent a selfie. */
  verify(member: WorldMember) {
    this.setVerification(member, 'in-progress');
    this.world.timers.after(VERIFICATION_TAKES, () => {
      if (member.verification !== 'in-progress') {
        return; // decided by hand meanwhile
      }
      const isRefused = asksFor(member, 'required') && !this.refusedSelfies.has(member.id);
      if (isRefused) {
        this.refusedSelfies.add(member.id);
      }
      this.setVerification(member, isRefused ? 'required' : 'verified');
    });
  }

  /** The member joins the waiting list. */
  start(member: WorldMember) {
    this.setWaitList(member, 'in-progress');
    if (asksFor(member, 'hold')) {
      return;
    }
    this.world.timers.after(REVIEW_TAKES, () => {
      if (member.waitList === 'in-progress') {
        const isDeclined = asksFor(member, 'declined') && member.declinedCount === 0;
        this.setWaitList(member, isDeclined ? 'declined' : 'approved');
      }
    });
  }

  /** An offer taken while waiting lets a man in at once, but only during his first review. */
  approveEarly(member: WorldMember) {
    if (member.waitList === 'in-progress' && member.declinedCount === 0) {
      this.setWaitList(member, 'approved');
    }
  }

  setVerification(member: WorldMember, tag: VerificationTag) {
    member.verification = tag;
    this.world.send(member.id, WsEventType.UserVerificationTagReplaced, {tags: [tag]});
    if (tag === 'verified') {
      this.world.likes.release(member);
      if (!member.waitList) {
        this.world.unsetTag(member, UserTagType.Unapproved);
      }
    }
  }

  setWaitList(member: WorldMember, tag: WaitListTag | undefined) {
    // Clients ask for the count as soon as they hear of the decision.
    if (tag === 'declined' && member.waitList !== 'declined') {
      member.declinedCount += 1;
    }
    member.waitList = tag;
    this.world.send(member.id, WsEventType.UserWaitListTagReplaced, {tags: tag ? [tag] : []});
    if (tag === 'approved') {
      this.world.unsetTag(member, UserTagType.Unapproved);
    }
  }
}
