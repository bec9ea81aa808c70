import {UserEventType} from '@/api/enumerations';
import {photoCalled} from './media/motifs';
import {drawnOriginal} from './media/pictures';
import {distanceBetween} from './world/records';
import {sitterOf} from './world/sitterOf';
import type {World} from './world/World';

const FIRST_CARDS = 24;

/**
 * Draws the photos that a tester sees first, while they sign in. One at a time, so that a picture
 * that is asked for never waits behind them.
 */
export const drawAhead = async (world: World) => {
  const [anna, ben] = [world.member('9'), world.member('12')];
  const cards = [...world.members.values()]
    .sort((a, b) => (distanceBetween(anna, a) ?? 0) - (distanceBetween(anna, b) ?? 0))
    .slice(0, FIRST_CARDS);
  const likers = [anna, ben]
    .flatMap(({id}) => world.feed.usersOf(id, [UserEventType.Like]))
    .map(id => world.member(id));
  const photos = [
    ...[...cards, ...likers].flatMap(({id, files}) => files.slice(0, 1).map(file => ({id, file}))),
    ...cards.flatMap(({id, files}) => files.slice(1).map(file => ({id, file}))),
  ];
  for (const {id, file} of photos.filter(photo => photo.file.mediatype === 'image/jpeg')) {
    await drawnOriginal(sitterOf(world, id), photoCalled(file.basename, id), file.basename);
  }
};
