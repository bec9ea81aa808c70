import type {Partner} from '@/api/adapters';
import {prepareContext} from '@/stores/rootContext';
import {userMediaAdapter} from '@/stores/shared/userMediaAdapter';
import {cardSlides, slideOfPhoto} from './cardSlides';

prepareContext();

/** "a b:spicy" are two photos, the second with a tag. */
const mediaOf = (photos: string) =>
  userMediaAdapter({
    userId: '9',
    media: photos
      .split(' ')
      .filter(Boolean)
      .map(photo => photo.split(':'))
      .map(([basename = '', ...tags]) => ({basename, mediatype: 'image/jpeg', tags})),
  });

test.each([
  [12, 0, ['details with interests and partners']],
  [0, 3, ['details with interests and partners']],
  [1, 3, ['details with interests and partners']],
  [2, 3, ['details with interests', 'partners with partners']],
  [4, 1, ['details with interests', 'partners with partners']],
  [0, 4, ['details with interests', 'partners with partners']],
  [13, 3, ['details with partners', 'interests with interests']],
  [13, 4, ['details with ', 'interests with interests', 'partners with partners']],
])('%i interests and %i partners give %j', (interests, partners, expected) => {
  const user = {
    interests: Array<string>(interests).fill('unknown'),
    partners: Array(partners).fill({}) as Partner[],
  };
  const details = cardSlides(user, mediaOf('')).flatMap(slide => {
    const lists = slide.type && [
      slide.showInterests && 'interests',
      slide.showPartners && 'partners',
    ];
    return lists ? `${slide.type} with ${lists.filter(Boolean).join(' and ')}` : [];
  });
  expect(details).toEqual(expected);
});

test.each([
  ['', 'none details'],
  ['a b:thumbnail c:hidden', 'b details a'],
  ['a:spicy b:spicy c d', 'c details a b d'],
  ['a:spicy b:spicy', 'none details a b'],
  ['a b:thumbnail:spicy', 'b details a'],
])('the photos "%s" stand as "%s"', (photos, expected) => {
  const slides = cardSlides({}, mediaOf(photos));
  expect(slides.map(({type, photo}) => type ?? photo?.basename ?? 'none').join(' ')).toBe(expected);
});

test('a gallery opens on its photo, on the first when that is gone, else on the details', () => {
  const slides = cardSlides({}, mediaOf('a b c'));
  expect(['c', 'gone', ''].map(name => slideOfPhoto(slides, name))).toEqual([3, 0, 1]);
});
