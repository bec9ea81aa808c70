import {photoCalled} from './media/motifs';
import {drawnOriginal} from './media/pictures';
import {distanceBetween} from './world/records';
import {sitterOf} from './world/sitterOf';
import type {World} from './world/World';

const FIRST_CARDS = 40;

/**
 * Draws the photos of everybody's first cards while the tester signs in. One at a time, so that a
 * picture that is asked for never waits behind them.
 */
export const drawAhead = async (world: World) => {
  const anna = world.member('9');
  const nearest = [...world.members.values()]
    .sort((a, b) => (distanceBetween(anna, a) ?? 0) - (distanceBetween(anna, b) ?? 0))
    .slice(0, FIRST_CARDS);
  for (const position of [0, 1, 2]) {
    for (const {id, files} of nearest) {
      const file = files[position];
      if (file?.mediatype === 'image/jpeg') {
        await drawnOriginal(sitterOf(world, id), photoCalled(file.basename, id), file.basename);
      }
    }
  }
};
