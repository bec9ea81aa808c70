import {WsEventType} from '@/api/realtime/wsEventType';
import {notFound} from '../errors';
import {PACKAGES, type PackageId} from './catalogue';
import type {WorldMember} from './members';
import type {World} from './World';

/** The members' Voziz: every change of a balance goes through here, so that the member hears of it. */
export class Purse {
  constructor(private readonly world: World) {}

  change(member: WorldMember, by: number) {
    if (by !== 0) {
      member.balance += by;
      this.world.send(member.id, WsEventType.CoinsChanged, {balance: member.balance});
    }
  }

  price(packageId: PackageId | string): number {
    const found = PACKAGES.find(({id}) => id === packageId);
    if (!found) {
      throw notFound('package');
    }
    return found.price;
  }
}
