import {UserTagType} from '@/api/enumerations';
import {MEMBERSHIP_VOZIZ} from './catalogue';
import type {WorldMember} from './members';
import type {World} from './World';

export const DAY = 24 * 60 * 60 * 1000;

type Run = {
  until: number;
  /** Only a membership that was bought brings Voziz, not one that was given. */
  isBought: boolean;
  stop: () => void;
};

/** Premium that was given or bought, and runs out by itself. */
export class Premium {
  private readonly runs = new Map<string, Run>();

  constructor(private readonly world: World) {}

  /** Days are added to those that are left. */
  grant(member: WorldMember, days: number, isBought = false) {
    const known = this.runs.get(member.id);
    const run: Run = known ?? {until: Date.now(), isBought, stop: () => {}};
    run.until += days * DAY;
    run.isBought ||= isBought;
    this.world.setTag(member, UserTagType.Subscription);
    this.world.setTag(member, UserTagType.Membership);
    if (!known) {
      this.runs.set(member.id, run);
      this.waitForNextDay(member, run);
    }
  }

  end(member: WorldMember) {
    this.runs.get(member.id)?.stop();
    this.runs.delete(member.id);
    this.world.unsetTag(member, UserTagType.Subscription);
    this.world.unsetTag(member, UserTagType.Membership);
  }

  // Day by day, also because a timer cannot run for longer than 24 days.
  private waitForNextDay(member: WorldMember, run: Run) {
    run.stop = this.world.timers.after(Math.min(DAY, run.until - Date.now()), () => {
      if (run.until <= Date.now()) {
        this.end(member);
        return;
      }
      if (run.isBought && member.lastOnline.getTime() >= Date.now() - DAY) {
        this.world.purse.change(member, MEMBERSHIP_VOZIZ);
      }
      this.waitForNextDay(member, run);
    });
  }
}
