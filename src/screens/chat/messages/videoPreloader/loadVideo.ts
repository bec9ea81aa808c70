import {fromEvent, lastValueFrom, takeUntil, timer} from 'rxjs';
import {timeInterval} from '@/core/timeInterval';
import {photoHeaders} from '@/core/utilities/getMediaSource';
import {type Download, downloadToCache, findCachedFile} from '@/platform/cacheFolder';

/** It is emptied at each start. */
const FOLDER = 'videos';

/** How long the server wants to be left alone with a video that is not ready. */
const pauseAfter = ({status, header}: Download) => {
  if (status === 204) {
    const seconds = Number(header('Retry-After'));
    return (seconds > 0 ? seconds : 10) * timeInterval.second;
  }
  return status === 418 ? 1500 : undefined;
};

const isWholeVideo = ({status, header, size}: Download) => {
  const announced = Number(header('Content-Range')?.split('/')[1] ?? header('Content-Length'));
  return (status === 200 || status === 206) && size > 0 && !(size < announced);
};

const pause = (time: number, signal: AbortSignal) =>
  lastValueFrom(timer(time).pipe(takeUntil(fromEvent(signal, 'abort'))), {defaultValue: 0});

/**
 * Gives the cached file of the video at `url`, after downloading it if need be, and nothing once the
 * signal has said stop. Only a whole video is kept: anything else is a failure.
 */
export const loadVideo = async (url: string, signal: AbortSignal) => {
  // A file's address would turn the escapes back into slashes.
  const name = `${url.slice(url.lastIndexOf('/') + 1).replaceAll('%', '_')}.mp4`;
  let file = await findCachedFile(FOLDER, name);
  while (!file && !signal.aborted) {
    const headers = {...photoHeaders(), Range: 'bytes=0-'};
    const answer = await downloadToCache(FOLDER, {url, headers, signal});
    if (isWholeVideo(answer)) {
      file = await answer.keepAs(name);
    } else {
      await answer.discard();
      const time = pauseAfter(answer);
      if (time === undefined) {
        throw new Error(`No whole video came: status ${answer.status}, ${answer.size} bytes`);
      }
      await pause(time, signal);
    }
  }
  return file;
};
