import {api} from '@/api';
import {within} from '@/core/within';

const VALID_FOR = 600_000;
/** A message must show at once: on a slow line it goes by the device's clock meanwhile. */
const LONGEST_WAIT = 100;

/** The server's time when it was last asked, and the device's at that moment. */
let serverTime = 0;
let syncDeviceTime = Date.now();
let running: Promise<number> | undefined;

const advance = () => {
  const now = Date.now();
  if (serverTime) {
    serverTime += now - syncDeviceTime;
  }
  syncDeviceTime = now;
  return serverTime || now;
};

const ask = async () => {
  try {
    const {headers} = await api.null.get();
    syncDeviceTime = Date.now();
    serverTime = Date.parse(headers.date) || syncDeviceTime;
    return serverTime;
  } catch {
    return advance();
  }
};

/** The server's clock, so that both members see their messages in one order. */
export const getServerDate = (): Promise<number> => {
  if (serverTime && Date.now() - syncDeviceTime < VALID_FOR) {
    return Promise.resolve(advance());
  }
  running ??= ask().finally(() => {
    running = undefined;
  });
  return within(LONGEST_WAIT, running).catch(advance);
};

let lastId = 0;

/** A new message's id: the time, but never one that was given before. */
export const guid = (time: number) => {
  const wanted = time || Date.now() + 1000 + Math.floor(Math.random() * 9000);
  lastId = Math.max(wanted, lastId + 1);
  return lastId;
};
