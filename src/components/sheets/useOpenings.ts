import {useState} from 'react';

/** How often a sheet has opened. As its key, it spares an opening the wait for the last closing. */
export const useOpenings = (isOpen: boolean) => {
  const [seen, setSeen] = useState({isOpen: false, openings: 0});
  if (seen.isOpen !== isOpen) {
    setSeen({isOpen, openings: seen.openings + (isOpen ? 1 : 0)});
  }
  return seen.openings;
};
