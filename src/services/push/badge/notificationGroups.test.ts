/*
 * Checks how `groupOfLink` sorts links, including that one with both "buy-voziz" and "purchase"
 * goes to the word listed first.
 */
import {groupOfLink} from './notificationGroups';

test.each([
  ['/dialogs/7', 'chat 7'],
  ['orvel:///dialogs/7?from=likes', 'chat 7'],
  ['orvel:///dialogs', 'rest'],
  ['orvel:///verification-with-likes', 'likes'],
  ['orvel:///profile-visitors', 'visitors'],
  ['orvel:///buy-voziz/purchase', 'voziz'],
  ['orvel:///purchase', 'premium'],
  [undefined, 'rest'],
])('%s belongs to %s', (uri, group) => {
  expect(groupOfLink(uri)).toBe(group);
});
