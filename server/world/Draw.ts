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

/** Local time of day in Los Angeles at which a draw ends and the next one begins. */
export const DRAW_END_HOUR = 17;

const WEEKLY_PRIZES = [
  DailyDropBenefit.FiveHundredUsd,
  DailyDropBenefit.OneHundredUsd,
  DailyDropBenefit.FiftyUsd,
  DailyDropBenefit.Voziz,
];

const clock = new Intl.DateTimeFormat('en-US', {
  timeZone: 'America/Los_Angeles',
  hourCycle: 'h23',
  hour: 'numeric',
  minute: 'numeric',
  second: 'numeric',
});

const lastDrawEnd = (now: Date) => {
  const part = (type: string) =>
    Number(clock.formatToParts(now).find(candidate => candidate.type === type)?.value);
  const secondOfDay = part('hour') * 3600 + part('minute') * 60 + part('second');
  const passed = (secondOfDay - DRAW_END_HOUR * 3600 + DAY) % DAY;
  return now.getTime() - (now.getTime() % 1000) - passed * 1000;
};

/** The daily prize draw of the campus students. */
export class Draw {
  private readonly results = new Map<string, DrawResult>();

  constructor(private readonly world: World) {}

  /** The member's last result, as if the draw had ended some time ago. */
  set(member: WorldMember, benefit?: DailyDropBenefit) {
    this.results.set(member.id, {isWinner: benefit !== undefined, benefit, received: false});
  }

  finish(member: WorldMember, benefit?: DailyDropBenefit) {
    this.set(member, benefit);
    this.world.send(member.id, WsEventType.DailyDropFinished);
  }

  statusOf(member: WorldMember) {
    const [lastLike] = this.world.feed.list(member.id, [UserEventType.MyLike]);
    const friends = this.world.invites
      .listOf(member, [InviteCodeType.Students])
      .filter(invite => invite.isVerifiedByModerator).length;
    return {
      isAvailable: this.results.has(member.id),
      hasLike: lastLike !== undefined && Date.parse(lastLike.timestamp) > lastDrawEnd(new Date()),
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
    result.received = true;
    if (result.benefit === DailyDropBenefit.Voziz) {
      this.world.purse.change(member, VOZIZ_PRIZE);
    } else {
      this.world.mail(member, 'Your prize from the daily draw');
    }
  }

  weeklyWinners(): ServerWinner[] {
    const winners: ServerWinner[] = [];
    // Accounts that a tester signs in with have an address; the winners are other people.
    const isOrdinary = ({id, email, isAi}: WorldMember) =>
      !email && !isAi && id !== this.world.channel.operator;
    for (const member of this.world.members.values()) {
      const type = WEEKLY_PRIZES[winners.length];
      if (!type) {
        break;
      }
      const thumbnail = publicMedia(member).find(media => media.mediaType.startsWith('image/'));
      if (thumbnail && member.gender && isOrdinary(member)) {
        const {id, name, gender} = member;
        winners.push({userId: id, name, gender, thumbnail: thumbnail.baseName, type});
      }
    }
    return winners;
  }
}
