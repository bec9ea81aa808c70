/*
 * Keeps each member's latest result of the daily draw and hands out a prize once. Results come
 * from callers through `set` or `finish`, and `claim` marks the stored result as received, so a
 * second claim fails. The draw's times are kept as clock strings, and `statusOf` turns the end
 * time into an instant to tell whether the member's newest like belongs to the running draw. The
 * weekly winners don't depend on these results; they are picked from the members on each call.
 */
import {DailyDropBenefit, InviteCodeType, UserEventType} from '@/api/enumerations';
import {WsEventType} from '@/api/realtime/wsEventType';
import type {ServerWinner} from '@/api/records';
import {conflict} from '../errors';
import type {WorldMember} from './members';
import {publicMedia} from './records';
import type {World} from './World';

export type DrawResult = {isWinner: boolean; benefit?: DailyDropBenefit; received: boolean};

const DAY = 24 * 60 * 60;
const VOZIZ_PRIZE = 100;

const WEEKLY_PRIZES = [
  DailyDropBenefit.FiveHundredUsd,
  DailyDropBenefit.OneHundredUsd,
  DailyDropBenefit.FiftyUsd,
  DailyDropBenefit.Voziz,
];

const timeOfDay = (at: number) =>
  new Date(at).toLocaleTimeString('en-GB', {timeZone: 'America/Los_Angeles', hourCycle: 'h23'});

/**
 * Works from left to right: "17:00:00" gives 17, then 1020, then 61200.
 */
const secondsOf = (time: string) =>
  time.split(':').reduce((sum, part) => sum * 60 + Number(part), 0);

/** When the clocks last showed this time. */
const lastTime = (time: string) => {
  // Adding a day before the remainder keeps the difference from going negative. For "17:00:00", a
  // clock at 18:00:00 gives 3600 seconds passed, and one at 09:00:00 gives 57600, which leads back
  // to the evening before.
  const now = Date.now();
  const passed = (secondsOf(timeOfDay(now)) - secondsOf(time) + DAY) % DAY;
  return now - (now % 1000) - passed * 1000;
};

/** The daily prize draw of the campus students. */
export class Draw {
  /** Times of day on the clocks of Los Angeles. When a draw ends, the next one begins. */
  endTime = '17:00:00';
  claimTime = '24:00:00';
  private readonly results = new Map<string, DrawResult>();

  constructor(private readonly world: World) {}

  /** In minutes from now, which may be negative. */
  move({endsIn, claimEndsIn}: {endsIn?: number; claimEndsIn?: number}) {
    // Only the time of day survives: at 16:00:00, 90 minutes give "17:30:00".
    const timeIn = (minutes: number) => timeOfDay(Date.now() + minutes * 60_000);
    this.endTime = endsIn === undefined ? this.endTime : timeIn(endsIn);
    this.claimTime = claimEndsIn === undefined ? this.claimTime : timeIn(claimEndsIn);
  }

  /** The member's last result, as if the draw had ended some time ago. */
  set(member: WorldMember, benefit?: DailyDropBenefit) {
    this.results.set(member.id, {isWinner: benefit !== undefined, benefit, received: false});
  }

  finish(member: WorldMember, benefit?: DailyDropBenefit) {
    this.set(member, benefit);
    this.world.send(member.id, WsEventType.DailyDropFinished);
  }

  statusOf(member: WorldMember) {
    // The feed lists the newest entry first, so this is the latest like.
    const [lastLike] = this.world.feed.list(member.id, [UserEventType.MyLike]);
    const friends = this.world.invites
      .listOf(member, [InviteCodeType.Students])
      .filter(invite => invite.isVerifiedByModerator).length;
    // The share is a fraction of 1: no verified friend gives 0.5, one gives 0.75, two give 0.875.
    return {
      isAvailable: this.results.has(member.id),
      hasLike: lastLike !== undefined && Date.parse(lastLike.timestamp) > lastTime(this.endTime),
      // Of all players, half have invited one friend fewer than the next half, and so on.
      invitedFriendsPercent: 1 - 0.5 ** (friends + 1),
    };
  }

  resultOf(member: WorldMember): DrawResult {
    return this.results.get(member.id) ?? {isWinner: false, received: false};
  }

  claim(member: WorldMember) {
    const result = this.resultOf(member);
    if (!result.isWinner || result.received) {
      throw conflict('prize', 'There is no prize to claim.');
    }
    // For a winner this is the very object in the map, so the change lasts and the next claim ends
    // in the conflict above.
    result.received = true;
    if (result.benefit === DailyDropBenefit.Voziz) {
      this.world.purse.change(member, VOZIZ_PRIZE);
    } else {
      this.world.mail(member, 'Your prize from the daily draw');
    }
  }

  weeklyWinners(): ServerWinner[] {
    const winners: ServerWinner[] = [];
    for (const member of this.world.members.values()) {
      // The number of winners so far picks the next prize, so a member who is passed over uses
      // none up, and the loop stops once the list has run out.
      const type = WEEKLY_PRIZES[winners.length];
      if (!type) {
        break;
      }
      const thumbnail = publicMedia(member).find(media => media.mediaType.startsWith('image/'));
      if (thumbnail && member.gender && member.isInhabitant) {
        const {id, name, gender} = member;
        winners.push({userId: id, name, gender, thumbnail: thumbnail.baseName, type});
      }
    }
    return winners;
  }
}
