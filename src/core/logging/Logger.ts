/*
 * Takes records from the whole app, queues them and passes them to `Datadog` when they may go.
 * `action` puts a record in the queue, and `release` empties it as far as the minimum level
 * allows; it runs after each new record and whenever the circumstances change. Logging therefore
 * works before `start`, which subscribes to the circumstances, starts the log service for the
 * current host and takes over the failures that `guard` catches.
 */
import {combineLatest, filter, type Observable} from 'rxjs';
import {operatingSystem} from '@/platform/device';
import type {LogLevel} from '@/platform/logService/types';
import {NetworkConnection} from '@/services/networkConnection/NetworkConnection';
import {context} from '@/stores/context';
import {staticConfig} from '../config';
import {hostOf} from '../config/Config';
import {ConfigResolver} from '../config/ConfigResolver';
import {type ConfigTree, valueByPath} from '../config/conditions';
import {deviceUuid$} from '../deviceUuid';
import {logFailure, reportFailuresTo} from '../guard';
import {singleton} from '../singleton';
import {safeSubscribe} from '../streams';
import {Datadog, type LogEntry} from './Datadog';
import {ENV, LevelsOrder} from './levels';

export type LogRecord = {service: string; message: string; payload?: object};

/**
 * What is added to a record when it is sent, not when it is logged: one that waited through the
 * sign-in carries the member who is known afterwards.
 */
type Circumstances = {
  config: ConfigTree;
  uuid: string;
  userId: string | undefined;
  connectionType: string;
  connectionEffectiveType: string;
};

type Held = {level: LogLevel; entry: LogEntry};

/** Records that wait; beyond that the oldest ones are lost. */
const HELD_AT_MOST = 500;

/**
 * Sends what happened to the log service, completed with who, where and on what. Records wait until
 * that is known and the configured minimum level lets them pass. Logs carry ids, never names,
 * e-mail addresses, message texts or tokens.
 */
export class Logger {
  static readonly shared = singleton(() => new Logger());
  /**
   * Static, so a second `start` is turned away whichever instance it is called on.
   */
  static initialized = false;

  private circumstances?: Circumstances;
  private held: Held[] = [];

  log = (record: LogRecord) => this.action('debug', record);
  info = (record: LogRecord) => this.action('info', record);
  warn = (record: LogRecord) => this.action('warn', record);
  error = (record: LogRecord) => this.action('error', record);

  start() {
    if (Logger.initialized) {
      console.error('Logger already initialized');
      return;
    }
    Logger.initialized = true;
    // Until here caught failures go to the console alone. The method is handed over unbound, which
    // works because it is an arrow function.
    reportFailuresTo(this.reportFailure);
    try {
      safeSubscribe(this.circumstances$(), circumstances => {
        this.circumstances = circumstances;
        this.release();
      });
      // Every host other than the built-in one counts as stage.
      safeSubscribe(ConfigResolver.shared().paramWithPath<string>('host'), host => {
        if (host) {
          this.startSink(host === staticConfig.config.host ? ENV.LIVE : ENV.STAGE);
        }
      });
      this.observerUserData();
    } catch (error) {
      console.error('Error while starting Logger', error);
    }
  }

  /** What `guard` has caught. */
  private reportFailure = (place: string, error: unknown) => {
    // The console gets the error itself, with its stack; the record carries just its text.
    console.error(place, error);
    this.error({service: 'guard', message: place, payload: {error: String(error)}});
  };

  /** Names the member and the device to the log service, now and at every change. */
  private observerUserData() {
    const user$ = combineLatest([context.identity.selectors.userId$, deviceUuid$]);
    safeSubscribe(user$, ([id, uuid]) => Datadog.setUserData({id, uuid}));
  }

  private startSink(environment: ENV) {
    // The values are read when the start has finished, so a member who changed meanwhile is named
    // correctly.
    const nameUser = () =>
      Datadog.setUserData({id: context.identity.selectors.userId, uuid: deviceUuid$.value});
    Datadog.startDatadog(environment).then(nameUser, logFailure('Starting the log service'));
  }

  /**
   * Emits nothing until every source has a value, then again at each change of one of them. That
   * is how a lowered minimum level frees records that were held.
   */
  private circumstances$(): Observable<Circumstances> {
    return combineLatest({
      config: ConfigResolver.shared().config,
      uuid: deviceUuid$.pipe(filter(uuid => uuid !== '')),
      userId: context.identity.selectors.userId$,
      connectionType: NetworkConnection.shared().type,
      connectionEffectiveType: NetworkConnection.shared().effectiveType,
    });
  }

  private action(level: LogLevel, record: LogRecord) {
    const os = operatingSystem();
    this.held.push({level, entry: {...record, os, platform: os}});
    // Records come in one at a time, so dropping one is enough to keep the limit.
    if (this.held.length > HELD_AT_MOST) {
      this.held.shift();
    }
    this.release();
  }

  private release() {
    const {circumstances, held} = this;
    const minimum = circumstances && valueByPath(circumstances.config, 'logger.min-log-level');
    // Without circumstances, or without a number as the minimum level, everything stays in the
    // queue.
    if (typeof minimum !== 'number' || held.length === 0) {
      return;
    }
    // The queue is replaced before anything is sent, so a record logged during the sending joins
    // the new queue and nothing goes out twice. With a minimum of 3, a held debug record (1) stays
    // and an error (4) goes.
    this.held = held.filter(({level}) => LevelsOrder[level] < minimum);
    for (const {level, entry} of held) {
      if (LevelsOrder[level] >= minimum) {
        send(level, entry, circumstances as Circumstances);
      }
    }
  }
}

/**
 * The circumstances are spread after the record and win where names collide. The configuration is
 * taken apart so that a few of its values are sent, not the whole tree.
 */
const send = (level: LogLevel, entry: LogEntry, circumstances: Circumstances) => {
  const {config, ...others} = circumstances;
  try {
    Datadog.log(level, {
      ...entry,
      ...others,
      appVersion: config.appVersion,
      apiHost: hostOf(config.host as string),
      product: config.productName,
      hostname: config.productName,
      device: config.currentDevice,
    });
  } catch (error) {
    // Goes to the console and not to the logger, where it would become another record to send. The
    // remaining records of the round still go out.
    console.error('A log record was lost', error);
  }
};
