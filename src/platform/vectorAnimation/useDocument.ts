import type {AnimationObject} from 'lottie-react-native';
import {useEffect, useState} from 'react';
import {ignoreFailure} from '@/core/guard';

/** The animation's document, as soon as it is there. Without it the place stays empty. */
export const useDocument = (source: AnimationObject | Promise<AnimationObject>) => {
  const [document, setDocument] = useState(source instanceof Promise ? undefined : source);
  useEffect(() => {
    let isWanted = true;
    Promise.resolve(source).then(loaded => isWanted && setDocument(loaded), ignoreFailure);
    return () => {
      isWanted = false;
    };
  }, [source]);
  return document;
};
