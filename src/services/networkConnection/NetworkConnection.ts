import NetInfo, {type NetInfoState} from '@react-native-community/netinfo';
import {BehaviorSubject, distinctUntilChanged, map, type Subscription} from 'rxjs';
import {singleton} from '@/core/singleton';
import {onNetworkHint} from '@/platform/onNetworkHint';

export const NetworkConnectionType = {
  None: 'none',
  Wifi: 'wifi',
  Cellular: 'cellular',
  Unknown: 'unknown',
} as const;

export const NetworkEffectiveConnectionType = {
  TwoG: '2g',
  ThreeG: '3g',
  FourG: '4g',
  Unknown: 'unknown',
} as const;

type Connection = {type: string; effectiveType: string; isOnline: boolean};

const toConnection = ({type, details, isConnected}: NetInfoState): Connection => ({
  type,
  effectiveType:
    (details as {cellularGeneration?: string} | null)?.cellularGeneration ??
    NetworkEffectiveConnectionType.Unknown,
  // The type does not tell: a desktop browser without a network calls it "unknown".
  isOnline: isConnected !== false,
});

// The library would keep asking a foreign server whether the internet can be reached.
NetInfo.configure({reachabilityShouldRun: () => false});

/** How the device is connected. Both values are "unknown" until the platform has told them. */
export class NetworkConnection {
  static readonly shared = singleton(() => new NetworkConnection());

  private readonly connection = new BehaviorSubject<Connection>({
    type: NetworkConnectionType.Unknown,
    effectiveType: NetworkEffectiveConnectionType.Unknown,
    isOnline: true,
  });

  readonly type = this.connection.pipe(
    map(({type}) => type),
    distinctUntilChanged(),
  );
  readonly effectiveType = this.connection.pipe(
    map(({effectiveType}) => effectiveType),
    distinctUntilChanged(),
  );
  /** Repeated loads go by it: what failed is asked for again when it turns true. */
  readonly online$ = this.connection.pipe(
    map(({isOnline}) => isOnline),
    distinctUntilChanged(),
  );

  start(subscription: Subscription) {
    subscription.add(NetInfo.addEventListener(state => this.connection.next(toConnection(state))));
    subscription.add(onNetworkHint(() => NetInfo.refresh()));
  }
}
