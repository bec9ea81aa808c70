/*
 * Changes members' balances and sells packages for Voziz. A purchase passes every check before
 * anything is taken, then the price is deducted and the likes or boosts are credited.
 */
import {WsEventType} from '@/api/realtime/wsEventType';
import {conflict, notFound, Refusal} from '../errors';
import {BOOST_SPAN, PACKAGES, PackageId} from './catalogue';
import type {WorldMember} from './members';
import type {World} from './World';

/** The members' Voziz: every change of a balance goes through here, so that the member hears of it. */
export class Purse {
  constructor(private readonly world: World) {}

  change(member: WorldMember, by: number) {
    // A change of zero sends no event.
    if (by !== 0) {
      member.balance += by;
      this.world.send(member.id, WsEventType.CoinsChanged, {balance: member.balance});
    }
  }

  price(packageId: PackageId | string): number {
    return this.find(packageId).price;
  }

  buy(member: WorldMember, packageId: string, count: number) {
    const {price, benefits} = this.find(packageId);
    // Packages that bring neither likes nor owned tags cannot be bought ahead, though their price
    // can still be asked for here.
    const isPaidOnSending = !benefits.likes && !benefits.ownedTags;
    if (isPaidOnSending) {
      throw conflict('id', 'This is paid for when the message is sent.');
    }
    if (member.balance < price * count) {
      throw new Refusal(400, 'balance', 'You do not have enough Voziz.');
    }
    this.change(member, -price * count);
    member.boughtLikes += (benefits.likes ?? 0) * count;
    if (packageId === PackageId.Boost) {
      member.boosts += count;
      // Here the balance counts boosts, not Voziz: a member with 2 who buys 3 is told 5, with a
      // change of 3.
      this.world.send(member.id, WsEventType.OwnedTagsChanged, {
        balance: member.boosts,
        change: count,
        ttl: BOOST_SPAN,
      });
    }
  }

  private find(packageId: string) {
    const found = PACKAGES.find(({id}) => id === packageId);
    if (!found) {
      throw notFound('package');
    }
    return found;
  }
}
