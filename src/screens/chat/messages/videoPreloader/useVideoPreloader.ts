import {useEffect, useState} from 'react';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {logFailure} from '@/core/guard';
import {dialogVideoPath} from '@/core/utilities/mediaPaths';
import {useIsFocused} from '@/hooks/navigation';
import {useMediaAddress} from '../media/mediaSources';
import {loadVideo} from './loadVideo';

type ChatVideo = {
  senderId: string;
  recipientId: string;
  basename: string;
  /** The file of a video that was sent from here. */
  _source?: string;
};

/**
 * A chat's video is played from a file. `path` is empty until that is there; it is fetched while the
 * screen has the focus. `videoPath` is where the server has it.
 */
export const useVideoPreloader = ({senderId, recipientId, basename, _source}: ChatVideo) => {
  const videoPath = basename ? dialogVideoPath(senderId, recipientId, basename) : undefined;
  const url = useMediaAddress(videoPath);
  const isFocused = useIsFocused();
  const [loaded, setLoaded] = useState<{videoPath?: string; file?: string}>({});

  useEffect(() => {
    if (!isFocused || _source || !url) {
      return;
    }
    const loading = new AbortController();
    const {signal} = loading;
    loadVideo(url, signal).then(
      file => signal.aborted || setLoaded({videoPath, file}),
      error => {
        if (!signal.aborted) {
          logFailure('Downloading a video')(error);
          showSomethingWentWrongAlert();
        }
      },
    );
    return () => loading.abort();
  }, [isFocused, _source, url, videoPath]);

  return {path: _source || (loaded.videoPath === videoPath && loaded.file) || '', videoPath};
};
