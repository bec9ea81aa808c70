import {useState} from 'react';

export type Controls = {
  toggleControls: () => void;
  displayControls: () => void;
  hideControls: () => void;
};

/** Whether a gallery's header and buttons show. */
export const useControls = () => {
  const [areShown, setShown] = useState(true);
  const controls: Controls = {
    toggleControls: () => setShown(now => !now),
    displayControls: () => setShown(true),
    hideControls: () => setShown(false),
  };
  return {controls, areShown};
};
