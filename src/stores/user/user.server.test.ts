import {api} from '@/api';
import {realtimeEvents} from '@/api/realtime/realtimeEvents';
import {WsEventType} from '@/api/realtime/wsEventType';
import {Flux} from '@/core/flux';
import {completed, signIn} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {context} from '../context';
import {UserMediaModel} from '../media/createMediaModel';
import {UserProfileModel} from '../profile/createUserProfileModel';

const standIn = startStandIn();

/**
 * The models are emptied before the sign-in, so nothing of the former member mixes with the new
 * one. The log is cleared last, so `requests` lists only what the test itself causes.
 */
const enter = (fields = {}) => {
  const me = standIn.server.control.member(fields);
  Object.values(context.user).forEach(({actions}) => actions.reset());
  signIn(standIn.server, me);
  standIn.server.log.clear();
  return me;
};
/**
 * The body is left out when there is none, so a plain read compares as a pair and a write with a
 * body as a triple.
 */
const requests = () =>
  standIn.server.log
    .after()
    .map(({method, path, body}) => [method, path, ...(body === undefined ? [] : [body])]);

test('the own profile and photos come from their private paths, those of others do not', async () => {
  const {id} = enter();
  const other = standIn.server.control.member().id;
  // Each load is awaited before the next starts, which gives the four paths below a fixed order.
  for (const key of [id, other]) {
    await completed(done => Flux.shared().getActions(UserProfileModel, key).get(done));
    await completed(done => Flux.shared().getActions(UserMediaModel, key).get(done));
  }
  expect(requests().map(([, path]) => path)).toEqual([
    `/users/private/${id}`,
    `/users/${id}/photos/origin`,
    `/users/${other}`,
    `/users/${other}/photos`,
  ]);
});

describe('the profile', () => {
  test('shows a change once the server has accepted it', async () => {
    const {id} = enter({name: 'Ada', city: 'Reno'});
    const {actions, selectors} = context.user.profile;
    await completed(done => actions.get(done));
    expect(selectors).toMatchObject({userId: id, name: 'Ada'});
    expect(selectors.userMediaSources.thumbnailMedia).toBeTruthy();

    // The name goes in with spaces around it; both the state and the request body must hold the
    // bare 'Eve'.
    await completed(done => actions.patch({name: '  Eve '}, done));
    expect(selectors.name).toBe('Eve');
    expect(requests().at(-1)).toEqual(['PATCH', `/users/${id}`, {name: 'Eve'}]);

    // The rule serves one request only. The profile waits for the answer before it changes, so
    // after a refusal 150 must never have become the height.
    standIn.server.rule({method: 'PATCH', path: `/users/${id}`, status: 500, times: 1});
    expect(await completed(done => actions.patch({height: 150}, done))).toMatchObject({
      status: 500,
    });
    expect(selectors.height).not.toBe(150);
  });

  test('the own place reaches the own profile only', async () => {
    const me = enter();
    const other = standIn.server.control.member({city: 'Paris'}).id;
    const stranger = Flux.shared().get(UserProfileModel, other);
    await completed(done => stranger.actions.get(done));
    const place = {city: 'Reno', country: 'us', latitude: 39.5, longitude: -119.8};
    // The payload names no member. The stranger's profile is loaded as well, to show that it keeps
    // Paris when the place arrives.
    realtimeEvents.emit(WsEventType.UserLocationUpdated, place);
    expect(context.user.profile.selectors.location).toEqual(place);
    expect(stranger.store.getState()).toMatchObject({id: other, city: 'Paris'});
    // `toBe` compares identity: asking for the own id must yield the very same store, not a second
    // one with equal content.
    expect(Flux.shared().get(UserProfileModel, me.id).store).toBe(context.user.profile.store);
  });
});

describe('the preferences', () => {
  const preferences = () => context.user.preferences.selectors.preferences;

  test('are read whole and changed in parts, here and on other devices', async () => {
    const {id} = enter({preferences: {'gender-identity': 'woman', desires: ['kink']}});
    const {actions, store} = context.user.preferences;
    await completed(done => actions.get(done));
    await completed(done => actions.patch({desires: ['poly', 'group']}, done));
    expect(preferences()).toMatchObject({'gender-identity': 'woman', desires: ['poly', 'group']});
    // Whatever the change above still sets off in this time happens before the listener is added,
    // so it cannot be mistaken for the one call counted below.
    await new Promise(resolve => setTimeout(resolve, 550));

    const changes = jest.fn();
    const stop = store.listen(changes);
    // The same member on another device.
    api.setToken(standIn.server.world.sessions.open(id));
    // This goes straight to the API, past the model, so the store can learn of it only from the
    // server. The identity must still be there afterwards: a partial change may not replace the
    // whole.
    await api.user(id).preferences.orvel.patch({desires: ['dates']});
    await until(() => changes.mock.calls.length);
    stop();
    expect(changes).toHaveBeenCalledTimes(1);
    expect(preferences()).toMatchObject({'gender-identity': 'woman', desires: ['dates']});
  });

  test('of a member who has gone do not arrive late', async () => {
    enter();
    // The update is followed at once by a change of member. Were it held back and applied later,
    // the wait below would end with 'kink' in the new member's preferences instead of an empty
    // object.
    realtimeEvents.emit(WsEventType.UserPreferencesUpdated, {'new-value': {desires: ['kink']}});
    enter();
    await new Promise(resolve => setTimeout(resolve, 550));
    expect(preferences()).toEqual({});
  });
});

describe('the photos', () => {
  const media = () => context.user.media.selectors.media ?? [];
  // Returns a list rather than one name, so that two photos tagged as thumbnail at the same time
  // show up as a failure.
  const chosen = () =>
    media()
      .filter(({tags}) => tags.includes('thumbnail'))
      .map(({basename}) => basename);

  test('an entry without a name is left out, one that lacks anything else is not deleted', async () => {
    const {id} = enter();
    const files = [null, {tags: []}, {basename: 'a'}, {basename: 'b', mediatype: 'video/mp4'}];
    standIn.server.rule({path: `/users/${id}/photos/origin`, status: 200, body: {files}, times: 1});
    await completed(done => context.user.media.actions.get(done));
    expect(media().map(({basename, mediatype}) => `${basename} ${mediatype}`)).toEqual([
      'a image/*',
      'b video/mp4',
    ]);
  });

  test('a new picture takes the place of the former one, never of nothing', async () => {
    const {id} = enter({photos: 3});
    const {actions} = context.user.media;
    await completed(done => actions.get(done));
    const [first = '', second = '', third = ''] = media().map(({basename}) => basename);
    expect(chosen()).toEqual([first]);

    // The new picture is refused, so the former one must still carry the tag: taking it away first
    // would leave the member with no thumbnail.
    standIn.server.rule({method: 'PUT', path: `/users/${id}/photos/**`, status: 500, times: 1});
    expect(await completed(done => actions.updateThumbnail(second, done))).toMatchObject({
      status: 500,
    });
    expect(chosen()).toEqual([first]);
    // Choosing the current thumbnail again must not remove it as if it were the former one. The
    // check for DELETE below covers this call and the refused one.
    await completed(done => actions.updateThumbnail(first, done));
    expect(chosen()).toEqual([first]);
    expect(requests().filter(([method]) => method === 'DELETE')).toEqual([]);

    // What is left of a change that failed halfway goes as well.
    await completed(done => actions.addPhotoTag(third, 'thumbnail', done));
    // By now `first` and `third` both carry the tag, so one update has to clear two. Loading again
    // afterwards shows that the server agrees with the store.
    await completed(done => actions.updateThumbnail(second, done));
    expect(chosen()).toEqual([second]);
    await completed(done => actions.get(done));
    expect(chosen()).toEqual([second]);
  });

  test('an uploaded photo comes first, tags travel escaped, what is left out goes', async () => {
    const {id} = enter({photos: 2});
    const {actions} = context.user.media;
    await completed(done => actions.get(done));
    const [kept = '', gone = ''] = media().map(({basename}) => basename);
    const clip = {basename: 'clip', mediatype: 'video/mp4', tags: []};
    await completed(done => actions.actualize(clip, done));
    expect(media()[0]).toEqual(clip);

    // The characters %, / and ? would change the meaning of an address if sent raw, so the tag is
    // also looked up on the server, where it must arrive unaltered.
    await completed(done => actions.addPhotoTag(kept, 'blurhash:L%/?', done));
    expect(media().find(({basename}) => basename === kept)?.tags).toContain('blurhash:L%/?');
    expect(standIn.server.world.member(id).files.flatMap(({tags}) => tags)).toContain(
      'blurhash:L%/?',
    );

    // The list names neither `gone` nor the clip, yet only `gone` disappears. The unknown name
    // adds no entry.
    await completed(done => actions.putPhotos([kept, 'unknown'], done));
    expect(media().map(({basename}) => basename)).toEqual(['clip', kept]);
    expect(media()).not.toContainEqual(expect.objectContaining({basename: gone}));
  });
});

describe('the interests', () => {
  const state = () => context.user.interests.store.getState();
  // An update completes twice, hence the 2: the promise resolves with what the second completion
  // carries, which is the error when the server refuses.
  const update = (interests: string[], successCallback?: () => void) =>
    completed(done => context.user.interests.actions.update({interests, successCallback}, done), 2);

  test('ids that no dictionary knows are kept, so that an edit does not erase them', async () => {
    const held = ['yoga-fan', 'night-owl', 'a24-addict', 'of-old', 'wine-lover'];
    const {id} = enter({interests: held});
    await completed(done => context.user.interests.actions.get(done));
    expect(state().interests).toEqual(held);
    await update([...held, 'sad-bops']);
    expect(requests().at(-1)).toEqual(['PUT', `/users/${id}/interests`, [...held, 'sad-bops']]);
  });

  test('a change of the former member that gets no answer holds nobody up', async () => {
    const former = enter();
    standIn.server.rule({method: 'PUT', path: `/users/${former.id}/interests`, silent: true});
    context.user.interests.actions.update({interests: ['yoga-fan']});
    // The request must have reached the server before the member changes, otherwise no change
    // would be under way. The silent rule is tied to the former id and does not touch the new
    // member's update.
    await until(() => requests().length === 1);
    enter();
    await update(['sad-bops']);
    expect(state()).toMatchObject({interests: ['sad-bops'], pending: false});
  });

  test('what is loaded while a change is on its way stays when that is refused', async () => {
    const {id} = enter({interests: ['yoga-fan']});
    const path = `/users/${id}/interests`;
    // The delay lets the load finish while the change is still open. Nothing was loaded before the
    // change began, so simply restoring the earlier state would lose the list that has just
    // arrived.
    standIn.server.rule({method: 'PUT', path, delayMs: 100, status: 500, times: 1});
    const refused = update(['yoga-fan']);
    await completed(done => context.user.interests.actions.get(done));
    await refused;
    expect(state().interests).toEqual(['yoga-fan']);
  });

  test('a change shows at once and is taken back when it is refused', async () => {
    const {id} = enter({interests: ['yoga-fan']});
    const rule = {method: 'PUT', path: `/users/${id}/interests`, status: 500, times: 1};
    await completed(done => context.user.interests.actions.get(done));
    // The expectation inside the callback fixes the order: success is reported while the change
    // still counts as pending.
    const succeeded = jest.fn(() => expect(state().pending).toBe(true));

    const stored = update(['wine-lover'], succeeded);
    expect(state()).toMatchObject({interests: ['wine-lover'], pending: true});
    await stored;
    expect(succeeded).toHaveBeenCalledTimes(1);
    expect(state()).toMatchObject({pending: false, prevInterests: null});

    standIn.server.rule(rule);
    // The rule refuses one request, the first. Its failure must not undo the newer choice, so
    // 'night-owl' stays while the second request is accepted.
    const refused = update(['sad-bops']);
    const accepted = update(['night-owl']);
    expect(await refused).toMatchObject({status: 500});
    expect(state().interests).toEqual(['night-owl']);
    await accepted;
    expect(state()).toMatchObject({interests: ['night-owl'], pending: false});

    // Both changes are refused here. The state must go back to 'night-owl', the last accepted
    // value, and not to 'yoga-fan', which was shown in between but never stored.
    const first = update(['yoga-fan']);
    standIn.server.rule({...rule, times: 2});
    const second = update(['sad-bops']);
    await Promise.all([first, second]);
    expect(state().interests).toEqual(['night-owl']);
  });
});
