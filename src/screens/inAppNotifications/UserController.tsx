/*
 * Wraps a component so that it receives a member's profile and functions to change it as props.
 * All three functions end in `update`, which patches the profile and waits for the outcome.
 * `updateUser` passes a failure on to its caller, while the trip functions log it.
 */
import type {ComponentType} from 'react';
import {finished} from '@/core/flux';
import {logFailure} from '@/core/guard';
import {profileOf, useMemberProfile} from './useMemberProfile';

type Fields = Record<string, unknown>;
type Trip = {country: string; city: string};
type Options = {userIdPropName?: string; resultPropName?: string};

const update = async (id: string, changes: Fields) => {
  if (!id) {
    throw new Error('User id is not defined');
  }
  // Drops only null at the top level; undefined, false, 0 and empty strings still reach `patch`.
  const given = Object.fromEntries(Object.entries(changes).filter(([, value]) => value !== null));
  await finished(done => profileOf(id).actions.patch(given, done)).catch(() => {
    throw new Error(`Error occurred during update user data ${Object.keys(given).join(',')}`);
  });
};

/** `useMemberProfile` for class components, with ways to change the profile. */
export const UserController =
  (
    Component: ComponentType<Fields>,
    {userIdPropName = 'id', resultPropName = 'user'}: Options = {},
  ) =>
  (props: Fields) => {
    const id = String(props[userIdPropName] ?? '');
    const user = useMemberProfile(id);
    const replaceTrip = ({country, city}: Trip, replacement: Trip[]) => {
      const {travels = []} = (user as {meta?: {travels?: Trip[]}}).meta ?? {};
      // A trip matches on country and city together. Adding one that is already there therefore
      // moves it to the end instead of doubling it, and deleting removes every match.
      const others = travels.filter(trip => trip.country !== country || trip.city !== city);
      update(id, {meta: {travels: [...others, ...replacement]}}).catch(logFailure('Saving trips'));
    };
    return (
      <Component
        {...props}
        {...{[resultPropName]: user}}
        updateUser={(changes: Fields) => update(id, changes)}
        addTrip={(trip: Trip) => replaceTrip(trip, [trip])}
        deleteTrip={(trip: Trip) => replaceTrip(trip, [])}
      />
    );
  };

export const withUser = (options?: Options) => (Component: ComponentType<Fields>) =>
  UserController(Component, {userIdPropName: 'ownerId', ...options});
