import type {AnimationObject} from 'lottie-react-native';
import {useEffect, useState} from 'react';

/** The animation's document, as soon as it is there. Without it the place stays empty. */
export const useDocument = (source: AnimationObject | Promise<AnimationObject>) => {
  const [document, setDocument] = useState(source instanceof Promise ? undefined : source);
  useEffect(() => {
    let isWanted = true;
    Promise.resolve(source).then(
      loaded => isWanted && setDocument(loaded),
      () => {},
    );
    return () => {
      isWanted = false;
    };
  }, [source]);
  return document;
};
