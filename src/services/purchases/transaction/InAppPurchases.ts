import {Flux} from '@/core/flux';
import {ignoreFailure} from '@/core/guard';
import {makeQueue} from '@/core/inTurn';
import {singleton} from '@/core/singleton';
import {timeInterval} from '@/core/timeInterval';
import {within} from '@/core/within';
import {billing, type StorePurchase} from '@/platform/billing';
import {isAndroid} from '@/platform/device';
import {RestoringHelper} from '../restoring/RestoringHelper';

const MOST_CONNECTIONS = 2;

/** For every call but the purchase sheet, which waits for the member. */
const inTime = <T>(call: Promise<T>) => within(15 * timeInterval.second, call);

/** The way to the phone's app store, which gets one call at a time. */
export class InAppPurchases {
  static readonly shared = singleton(() => new InAppPurchases());

  private openConnections = 0;
  /** Whether the connection that was started last has come about. */
  private connected = Promise.resolve(true);
  private readonly inTurn = makeQueue();

  beginTransaction() {
    return this.connect();
  }

  /**
   * Gives nothing when the member cancels or the store fails. What the member has paid before and
   * never got is taken first: the store would charge them again, or refuse to sell what they own.
   */
  purchase(sku: string, isSubscription: boolean, accountId: string, offerToken?: string) {
    const helper = RestoringHelper.shared(accountId);
    const isWanted = Flux.shared().followMember();
    return this.execute(async () => {
      // What an earlier order has bought gets its owner before this one could be taken for it.
      const available = (await helper.isPaymentOpen(sku)) ? await this.availableTo(accountId) : [];
      const owed = await helper.owedOf(available, sku, isSubscription);
      const isWithOffer = isSubscription && offerToken;
      const replaced = isWithOffer ? await this.subscriptionOf(accountId) : undefined;
      if (!isWanted()) {
        return null;
      }
      if (owed) {
        return owed;
      }
      await helper.openOrder(sku);
      const purchase = await (isWithOffer
        ? billing.requestSubscription({sku, offerToken, accountId, replaced})
        : billing.requestPurchase(sku, isSubscription));
      return helper.addPendingPurchase(purchase, sku);
    }).catch(() => null);
  }

  async commitTransaction(userId: string, purchase: StorePurchase, isSubscription: boolean) {
    await this.execute(async () => {
      await inTime(billing.finish(purchase, !isSubscription));
      await RestoringHelper.shared(userId).commitPendingPurchase(purchase);
    });
    await this.disconnect();
  }

  rejectTransaction() {
    return this.disconnect();
  }

  products(skus: string[]) {
    return this.execute(async () => [
      ...(await inTime(billing.products(skus))),
      ...(isAndroid ? await inTime(billing.subscriptions(skus)) : []),
    ]);
  }

  getAvailablePurchases(userId: string) {
    return this.execute(() => this.availableTo(userId));
  }

  private async availableTo(userId: string) {
    const purchases = await inTime(billing.availablePurchases());
    return RestoringHelper.shared(userId).getAvailablePurchases(purchases);
  }

  /** What a new subscription replaces: never a pack, and never what another member has paid for. */
  private async subscriptionOf(userId: string) {
    const available = await inTime(billing.availablePurchases());
    const own = await RestoringHelper.shared(userId).withoutThoseOfOthers(available);
    const skus = own.flatMap(({productId}) => productId ?? []);
    const subscriptions = skus.length > 0 ? await inTime(billing.subscriptions(skus)) : [];
    return own.find(({productId}) => subscriptions.some(({id}) => id === productId));
  }

  /** A failure is left to the call that follows; the next call starts the connection again. */
  private async connect() {
    const start = () =>
      inTime(billing.connect()).then(
        () => true,
        () => false,
      );
    if (this.openConnections < MOST_CONNECTIONS) {
      this.openConnections += 1;
      this.connected = start();
    } else {
      this.connected = this.connected.then(isConnected => isConnected || start());
    }
    await this.connected;
  }

  private async disconnect() {
    this.openConnections = Math.max(0, this.openConnections - 1);
    if (this.openConnections === 0 && isAndroid) {
      await inTime(billing.disconnect()).catch(ignoreFailure);
    }
  }

  private async execute<T>(call: () => Promise<T>) {
    await this.connect();
    return this.inTurn(call);
  }
}
