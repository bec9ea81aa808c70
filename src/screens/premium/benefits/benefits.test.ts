import {animations} from '@/resources/animations';
import {images} from '@/resources/images';
import {PaymentReason} from '@/services/purchases/paymentReasons';
import {benefitArt} from './benefitArt';
import {getIndexByReason} from './benefits';

test('each reason opens the page that answers it', () => {
  const opening = (page: number) =>
    Object.values(PaymentReason).filter(reason => getIndexByReason(reason) === page);
  expect([1, 2, 3, 4, 5, 6].map(opening)).toEqual([
    ['online'],
    ['delivery-status'],
    ['cities'],
    ['extra-likes'],
    ['ai-message', 'ai-sexual-photo-message'],
    ['like', 'follow-up', 'boost', 'flash-message', 'free-voziz'],
  ]);
  expect([undefined, 'manual', 'from-a-link'].map(one => getIndexByReason(one as never))).toEqual([
    0, 0, 0,
  ]);
});

test.each([
  ['LastSeen', 'man', false, {animation: animations.benefitLastSeenMan}],
  ['Voziz', 'woman', true, {animation: animations.benefitVozizWoman}],
  ['Cities', 'agender', false, {animation: animations.benefitCitiesOther}],
  ['ExtraLikes', 'woman', false, {animation: animations.benefitExtraLikes}],
  ['ExtraLikes', undefined, true, {image: images.benefitExtraLikesOtherWhiteListing}],
  ['AIUserChat', 'man', false, {image: images.benefitAIUserChat}],
] as const)('%s for the identity %s, tamer: %s', (benefit, identity, isWhiteListing, art) => {
  expect(benefitArt(benefit, identity, isWhiteListing)).toEqual(art);
});
