import {type ComponentType, useEffect, useState} from 'react';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {lazyPart} from '@/core/lazyPart';

/**
 * A sheet whose script is loaded when it first opens. When that fails the member is told and
 * `giveUp` takes the wish back, so that the next tap asks again.
 */
export const lazySheet = <Props extends {isOpen: boolean}>(
  load: () => Promise<ComponentType<Props>>,
  giveUp: () => void,
) => {
  const part = lazyPart(load);
  const fail = () => {
    giveUp();
    showSomethingWentWrongAlert();
  };
  return (props: Props) => {
    const [Sheet, setSheet] = useState(part.loaded);
    const {isOpen} = props;
    useEffect(() => {
      if (isOpen) {
        part.load().then(Loaded => setSheet(() => Loaded), fail);
      }
    }, [isOpen]);
    return Sheet ? <Sheet {...props} /> : null;
  };
};
