import {AppState, type AppStateStatus, type NativeEventSubscription} from 'react-native';
import {makeTurns} from '@/core/inTurn';
import {Service} from '../components/Service';

/** A service that follows the application into the background and back. */
export abstract class ApplicationStateService extends Service {
  private readonly inTurn = makeTurns();
  private reported?: AppStateStatus;
  private listener?: NativeEventSubscription;

  componentDidMount() {
    this.listener = AppState.addEventListener('change', state =>
      this.inTurn(async () => {
        const isNew = state !== this.reported;
        this.reported = state;
        if (isNew) {
          await this.onChange(state);
        }
      }),
    );
  }

  componentWillUnmount() {
    this.listener?.remove();
  }

  protected abstract onChange(state: AppStateStatus): Promise<void>;
}
