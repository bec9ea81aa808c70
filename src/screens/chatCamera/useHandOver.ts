import {useRef, useState} from 'react';
import {withLayoutAnimation} from '@/core/utilities/withLayoutAnimation';
import type {Shot} from './shot';

/** Between the press on Send and the hand-over to the chat a shot can still be taken back. */
export const useHandOver = (shot: Shot | undefined, isOpen: () => boolean) => {
  const uri = shot?.file.uri;
  const [uploadingUri, setUploadingUri] = useState<string>();
  const running = useRef<string>(undefined);
  const withdrawn = useRef(new Set<string | undefined>());

  const setRunning = (next?: string) => {
    running.current = next;
    withLayoutAnimation(setUploadingUri)(next);
  };
  const isWanted = () => isOpen() && !withdrawn.current.has(uri);

  return {
    isUploading: uri !== undefined && uploadingUri === uri,
    isWanted,
    /** False for a second press, and for one that takes effect after the shot was withdrawn. */
    begin: () => {
      const isNew = isWanted() && running.current !== uri;
      if (isNew) {
        setRunning(uri);
      }
      return isNew;
    },
    /** The shot can be sent again. */
    stop: () => setRunning(undefined),
    /** The shot will never be sent. */
    withdraw: () => {
      withdrawn.current.add(uri);
    },
  };
};
