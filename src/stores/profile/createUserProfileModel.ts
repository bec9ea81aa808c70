import {realtimeEvents} from '@/api/realtime/realtimeEvents';
import {WsEventType} from '@/api/realtime/wsEventType';
import {byValue, defineModel, Flux, selectorsOf} from '@/core/flux';
import {userMediaAdapter} from '../shared/userMediaAdapter';
import {createProfileActions} from './createProfileActions';
import {apiUserProfileAdapter, type UserProfile, userProfileAdapter} from './profileState';

const withChange = (state: UserProfile, change: UserProfile | undefined) =>
  change ? userProfileAdapter(change, state) : state;

export const UserProfileModel = defineModel({
  name: 'user',
  isPerMember: true,
  state: (): UserProfile => ({}),
  actions: createProfileActions,
  on: {
    get: (state, member) => (member ? apiUserProfileAdapter(member, state) : state),
    patch: withChange,
    actualize: withChange,
  },
  // Each request moves the time at which the member was last online.
  loads: {get: profile => ({...profile, lastOnline: undefined})},
});

/** The signed-in member's own profile. */
export const createUserProfileModel = () => {
  const {store, actions} = Flux.shared().get(UserProfileModel);
  // Profiles of other members do not listen: the event tells of the own place only.
  realtimeEvents.addListener(
    WsEventType.UserLocationUpdated,
    ({city, country, latitude, longitude}) =>
      actions.actualize({city, country, latitude, longitude}),
  );
  const selectors = selectorsOf(store, {
    userId: state => state.userId,
    name: state => state.name,
    age: state => state.age,
    birthday: state => state.birthday,
    height: state => state.height,
    gender: state => state.gender,
    location: byValue(({latitude, longitude, city, country}) => ({
      latitude,
      longitude,
      city,
      country,
    })),
    partners: byValue(state => state.partners),
    thumbnail: state => state.thumbnail,
    registrationDate: state => state.registrationDate,
    // Built anew at each read: addresses carry the session of that moment.
    userMediaSources: ({userId = '', media}) => userMediaAdapter({userId, media}),
  });
  return {store, actions, selectors};
};
